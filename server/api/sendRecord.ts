import type { Context } from 'hono';
import { atAddress } from '../address';

/**
 * Connections are closed after each record: when a kept one breaks, browsers silently send the request again, a
 * checkout too.
 */
export function sendRecord(c: Context, record: unknown, status: 200 | 400 | 403 = 200): Response {
  const text = atAddress(JSON.stringify(record), new URL(c.req.url).origin);
  return c.body(text, status, { 'Content-Type': 'application/json', Connection: 'close' });
}
