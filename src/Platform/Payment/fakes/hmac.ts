// Plain arithmetic, which runs anywhere.
export { hmacSha256 } from '../hmac';
