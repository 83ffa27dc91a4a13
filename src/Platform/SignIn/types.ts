export interface OAuthOptions {
  clientId: string;
  authorizationUrl: string;
  redirectUri: string;
}

export type OAuthAnswer = { type: 'success'; code: string; codeVerifier: string } | { type: 'other' };

export interface SignInAnswer {
  idToken?: string;
  accessToken?: string;
  code?: string;
  firstName?: string;
  lastName?: string;
}

export interface AppleSignInOptions {
  clientId: string;
  redirectUri: string;
  nonce: string;
  state: string;
}

/** Facebook answers null when the user cancels; Google and Apple reject, as after any other failure. */
export interface SignIn {
  google(options: { scopes: string[]; webClientId?: string }): Promise<SignInAnswer>;
  apple(options: AppleSignInOptions): Promise<SignInAnswer>;
  facebook(options: { appId: string; appName: string }): Promise<SignInAnswer | null>;
}
