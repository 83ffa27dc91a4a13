import { type Context, Hono } from 'hono';
import { corePaths } from '../paths/core';
import { accountPaths } from '../paths/account';
import { uploadPaths } from '../paths/uploads';
import type { Studio } from '../studio';
import { carryOut } from './carryOut';
import { type Answer, type APICall, type Handler, isRecord, type Paths } from './paths';
import { asFailure, Refusal } from './refusal';
import { sendRecord } from './sendRecord';

const paths: Paths = {
  ...corePaths,
  ...accountPaths,
  ...uploadPaths,
  'POST batch': (call) => batch(call),
};

/** Every record travels with status 200: the client tells a refusal by the record. */
export function api(studio: Studio): Hono {
  return new Hono().all('/api/*', async (c) => {
    const answer = await readCall(c)
      .then((call) => ('Resources' in call.data ? olderForm(studio, call) : carryOut(studio, paths, call)))
      .catch(asFailure);
    // An announced version stands on every answer or on none: one answer without it clears the notice on the device.
    const meta = studio.newVersion && { meta: { new_version: studio.newVersion } };
    return sendRecord(c, { ...meta, ...answer });
  });
}

async function readCall(c: Context): Promise<APICall> {
  const url = new URL(c.req.url);
  const [, namespace = '', path = ''] = /^\/api\/(?:mock\/)?([^/]*)\/(.*)$/.exec(url.pathname) ?? [];
  return {
    method: c.req.method,
    namespace,
    path,
    params: Object.fromEntries([...url.searchParams].map(([key, text]) => [key, readParam(key, text)])),
    data: await readBody(c),
    headers: c.req.header(),
  };
}

/** Texts travel as they are, everything else as JSON. */
function readParam(key: string, text: string): unknown {
  if (key === 'return') return text;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

async function readBody(c: Context): Promise<APICall['data']> {
  if (c.req.header('Content-Type')?.startsWith('multipart/form-data')) return c.req.parseBody();
  const text = await c.req.text();
  if (!text) return {};
  const data = await Promise.resolve(text)
    .then(JSON.parse)
    .catch(() => undefined);
  if (!isRecord(data)) throw new Refusal(400, 'The studio cannot read this request.');
  return data;
}

/** One after the other, so that a later request finds what an earlier one has stored. */
const batch: Handler = async ({ studio, data, namespace, headers }) => {
  if (!Array.isArray(data.requests)) throw new Refusal(400, 'A batch needs its list of requests.');
  const responses: Answer[] = [];
  for (const entry of data.requests) {
    const call = {
      namespace,
      params: {},
      data: {},
      ...entry,
      method: String(entry?.method),
      path: String(entry?.path),
    };
    responses.push(await carryOut(studio, paths, { ...call, headers }, true));
  }
  return { responses };
};

/** `{"Resources": [params]}`, always by POST: asks for the path with these params, and names the value in the answer. */
async function olderForm(studio: Studio, call: APICall): Promise<Answer> {
  const resources: unknown = call.data.Resources;
  const first: unknown = Array.isArray(resources) ? resources[0] : undefined;
  const params = isRecord(first) ? first : {};
  const answer = await carryOut(studio, paths, { ...call, method: 'GET', params, data: {} });
  if ('error' in answer) return { responses: [answer] };
  const name = typeof params.name === 'string' ? params.name : '';
  return { responses: [[{ [name]: 'data' in answer ? answer.data : undefined }]] };
}
