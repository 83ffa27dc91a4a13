/** Tests write it. */
export const providerSignIn = { isAvailable: true };
