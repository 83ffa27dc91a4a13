import { type Context, Hono } from 'hono';
import { accountPaths } from '../paths/account';
import { bookingPaths } from '../paths/booking';
import { corePaths } from '../paths/core';
import { eventPaths } from '../paths/events';
import { mediaPaths } from '../paths/media';
import { membershipPaths } from '../paths/membership';
import { menuPaths } from '../paths/menus';
import { savedCardPaths } from '../paths/savedCards';
import { servicePaths } from '../paths/services';
import { signInPaths } from '../paths/signIn';
import { staffPaths } from '../paths/staff';
import { uploadPaths } from '../paths/uploads';
import type { Studio } from '../studio';
import { asRecord } from './asRecord';
import { carryOut } from './carryOut';
import { type Answer, type APICall, type Handler, type Paths } from './paths';
import { readRecord } from './readRecord';
import { asFailure, Refusal } from './refusal';
import { sendRecord } from './sendRecord';

export const paths: Paths = {
  ...corePaths,
  ...menuPaths,
  ...eventPaths,
  ...mediaPaths,
  ...signInPaths,
  ...accountPaths,
  ...servicePaths,
  ...bookingPaths,
  ...savedCardPaths,
  ...membershipPaths,
  ...staffPaths,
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
    data: await readRecord(c),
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

/** One after the other, so that a later request finds what an earlier one has stored. */
const batch: Handler = async ({ studio, data, namespace, headers }) => {
  if (!Array.isArray(data.requests)) throw new Refusal(400, 'A batch needs its list of requests.');
  const responses: Answer[] = [];
  for (const entry of data.requests) {
    const { method, path, params, data: body, namespace: own = namespace } = asRecord(entry);
    const call = { method: String(method), path: String(path), namespace: String(own), headers };
    responses.push(await carryOut(studio, paths, { ...call, params: asRecord(params), data: asRecord(body) }, true));
  }
  return { responses };
};

/** `{"Resources": [params]}`, always by POST: asks for the path with these params, and names the value in the answer. */
async function olderForm(studio: Studio, call: APICall): Promise<Answer> {
  const resources: unknown = call.data.Resources;
  const params = asRecord(Array.isArray(resources) ? resources[0] : undefined);
  const answer = await carryOut(studio, paths, { ...call, method: 'GET', params, data: {} });
  if ('error' in answer) return { responses: [answer] };
  const name = typeof params.name === 'string' ? params.name : '';
  return { responses: [[{ [name]: 'data' in answer ? answer.data : undefined }]] };
}
