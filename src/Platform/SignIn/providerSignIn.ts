/**
 * Whether customers can sign in with Google, Apple and Facebook here: on every phone that the application runs on. Apart
 * from `signIn`, which loads the libraries of all three.
 */
export const providerSignIn = { isAvailable: true };
