/**
 * The claims of a JSON Web Token. The signature is not looked at: to prove what the token says is the server's part.
 */
export function readTokenPayload(token: string): Record<string, unknown> {
  const [, payload = ''] = token.split('.');
  const bytes = atob(payload.replaceAll('-', '+').replaceAll('_', '/'));
  // `atob` gives one character for each byte, and names take several bytes for a letter.
  const encoded = Array.from(bytes, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`).join('');
  return JSON.parse(decodeURIComponent(encoded));
}
