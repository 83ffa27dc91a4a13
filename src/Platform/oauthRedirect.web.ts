/** Where the provider of a sign-in sends its answer. */
export const oauthRedirect = (_applicationId: string): string => `${location.origin}/oauthredirect`;
