/** Where the provider of a sign-in sends its answer. */
export const oauthRedirect = (applicationId: string): string => `${applicationId}://oauthredirect`;
