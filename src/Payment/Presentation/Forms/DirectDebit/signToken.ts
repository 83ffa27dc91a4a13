import { hmacSha256 } from '#/Platform/Payment/hmac';
import { toBase64Url } from '#/Platform/toBase64Url';

const encode = (part: object): string => toBase64Url(new TextEncoder().encode(JSON.stringify(part)));

/** The claims as a JSON Web Token, signed with the key. */
export function signToken(claims: object, key: string): string {
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${content}.${toBase64Url(hmacSha256(key, content))}`;
}
