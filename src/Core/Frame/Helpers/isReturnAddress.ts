/**
 * Where sign-ins and payments come back to. Phones deliver these addresses like links, but the sign-in or payment that
 * has sent the customer away is waiting for them already: link handling leaves them alone.
 */
export const isReturnAddress = (url: string): boolean =>
  /^[^?#]*\/(oauthredirect|apple-login|stripe-redirect)\b/.test(url);
