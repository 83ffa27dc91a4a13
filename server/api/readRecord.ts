import type { Context } from 'hono';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { Refusal } from './refusal';

/** The body as a record, from JSON or a form. Nothing sent is an empty one. */
export async function readRecord(c: Context): Promise<Record<string, any>> {
  const isForm = c.req.header('Content-Type')?.startsWith('multipart/form-data');
  const body: Promise<unknown> = isForm ? c.req.parseBody() : c.req.text().then((text) => JSON.parse(text || '{}'));
  const data = (await body.catch(() => 'unreadable')) ?? {};
  if (!isRecord(data)) throw new Refusal(400, 'The studio cannot read this request.');
  return data;
}
