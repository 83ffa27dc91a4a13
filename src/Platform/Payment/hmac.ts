import { hmac } from '@noble/hashes/hmac';
import { sha256 } from '@noble/hashes/sha2';

/** Signs a text with a key. Both count as UTF-8. */
export const hmacSha256 = (key: string, text: string): Uint8Array => hmac(sha256, key, text);
