/** Whether customers can sign in with Google, Apple and Facebook here. */
export const providerSignIn = { isAvailable: false };
