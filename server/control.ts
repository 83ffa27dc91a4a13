import { Hono } from 'hono';
import type { PushNotificationRecord } from '#/Core/Data/PushNotifications/types';
import { deepMerge } from '#/Core/Frame/Helpers/deepMerge';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { isOwnMachine } from './address';
import { asText } from './api/asText';
import { matchPath } from './api/paths';
import { readRecord } from './api/readRecord';
import { asFailure, Refusal } from './api/refusal';
import type { Rule } from './api/rules';
import { sendRecord } from './api/sendRecord';
import { orderOf } from './booking/order';
import { readMinute, startOf } from './booking/slots';
import { addUser, beginSession, findCustomer } from './customers/accounts';
import { nextId } from './nextId';
import { patched } from './patched';
import type { Records } from './records';
import { methods, type MethodSet } from './seed/methods';
import { guest } from './seed/users';
import { setTime, resetStudio, type Studio } from './studio';

type Body = Record<string, any>;

/** What names a record, where it is not its `id`. */
const KEYS: Partial<Record<keyof Records, string>> = { profile: 'keyword', validation: 'path', voucher: 'code' };

/** Switches for tests, which change the studio behind the application's back. They need no session. */
export function control(studio: Studio): Hono {
  const switches: Record<string, (body: Body) => unknown> = {
    reset: () => resetStudio(studio),
    rule: (body) => {
      if (typeof body.path !== 'string') throw new Refusal(400, 'A rule needs a path.');
      studio.rules.push({ times: 1, ...body } as Rule);
    },
    config: (body) => {
      studio.configurationPatch = deepMerge(studio.configurationPatch, body);
    },
    record: (body) => changeRecord(studio.records, body),
    version: (body) => {
      studio.newVersion = typeof body.build === 'number' ? (body as Studio['newVersion']) : undefined;
    },
    session: (body) => ({ sid: openSession(studio, body) }),
    'session/end': ({ sid }) => (sid ? studio.sessions.delete(sid) : studio.sessions.clear()),
    clock: ({ now }) => setClock(studio, now),
    slot: (body) => sellSlot(studio, body),
    push: (body) => push(studio, body),
    payment: ({ set }) => {
      studio.records.method = methods(set as MethodSet);
    },
  };

  const routes = new Hono().basePath('/control');
  // Any website that the developer has open can send requests here, also under a name of its own for this machine.
  routes.use(async (c, next) => {
    const { origin } = c.req.header();
    if (isOwnMachine(c.req.url) && (!origin || isOwnMachine(origin))) return next();
    return sendRecord(c, asFailure(new Refusal(403, 'The switches are for this machine alone.')), 403);
  });
  for (const [name, act] of Object.entries(switches)) {
    routes.post(`/${name}`, async (c) => sendRecord(c, { data: await act(await readRecord(c)) }));
  }
  routes.get('/requests', (c) => {
    const { path, method, after = 0 } = c.req.query();
    const fits = studio.requests.filter(
      (entry) =>
        entry.n > Number(after) && (!method || entry.method === method) && (!path || matchPath(path, entry.path)),
    );
    return sendRecord(c, { data: fits });
  });
  routes.get('/mails', (c) => {
    const to = c.req.query('to');
    return sendRecord(c, { data: studio.mails.filter((mail) => !to || mail.to === to) });
  });
  routes.get('/payments', (c) => sendRecord(c, { data: studio.payments }));
  // A test that has mistaken a switch must not go on as if it were set.
  routes.all('/*', () => {
    throw new Refusal(404, 'There is no such switch.');
  });
  return routes;
}

/** Changes the record of that id, adds one when there is none, or removes it. */
function changeRecord(records: Records, { kind, id, patch, remove }: Body): object | undefined {
  const list: Array<Record<string, any>> | undefined = records[kind as keyof Records];
  if (!list) throw new Refusal(400, `There are records of the kinds ${Object.keys(records).join(', ')}.`);
  const key = KEYS[kind as keyof Records] ?? 'id';
  const index = list.findIndex((record) => isSameId(record[key], id));
  if (remove) {
    if (index >= 0) list.splice(index, 1);
    return undefined;
  }
  const place = index < 0 ? list.length : index;
  const record = patched(list[place] ?? { [key]: id ?? nextId(list) }, patch ?? {});
  list[place] = record;
  return record;
}

/** Takes a local time, such as "2025-03-04T09:00", or none for the real one. */
function setClock(studio: Studio, now: unknown): void {
  const time = now === undefined || now === null ? undefined : Date.parse(asText(now));
  if (Number.isNaN(time)) throw new Refusal(400, 'A time looks like "2025-03-04T09:00".');
  setTime(studio, time);
}

/** To nobody in particular: whoever holds it has to choose anew. */
function sellSlot(studio: Studio, { transaction_id, date, time }: Body): void {
  const booking = studio.records.booking.find(({ id }) => isSameId(id, transaction_id));
  const slot = booking && orderOf(studio, booking).slot;
  const start = slot ? startOf(slot) : time ? readMinute(date, time) : NaN;
  if (Number.isNaN(start)) throw new Refusal(400, 'Name a booking that has chosen a time, or a date and a time.');
  studio.sold.push({ start, minutes: 60 });
}

/** A session without the form, for a customer or for a new guest. */
function openSession(studio: Studio, { email, guest: isGuest }: Body): string {
  const user = isGuest ? addUser(studio, guest) : findCustomer(studio, email);
  if (!user) throw new Refusal(404, `Nobody is called ${email}.`);
  return beginSession(studio, user);
}

/**
 * Sends a notification as the push service does, and keeps it, so that it can be asked for and marked as seen.
 * `opened` says that the customer has tapped it; otherwise it arrives while he looks at the application.
 */
async function push({ records, pages, clock }: Studio, { id, data = {}, opened = false }: Body): Promise<object> {
  const custom = typeof data.custom === 'string' ? JSON.parse(data.custom) : {};
  const notification: PushNotificationRecord = {
    id: Number(id ?? data.id ?? nextId(records.notification)),
    status: 2000,
    action: Number(data.action ?? 2),
    created_at: Number(data.created_at ?? Math.trunc(clock.now() / 1000)),
    payload: {
      valid_to: data.valid_to && Math.trunc(Number(data.valid_to) / 1000),
      popup: {
        title: data.popupTitle,
        description: data.popupDescription,
        image_url: data.popupImageUrl,
        cta_button: { title: data.popupButtonTitle, ...custom.cta_button },
      },
    },
  };
  changeRecord(records, { kind: 'notification', id: notification.id, patch: notification });
  // All values are texts on this way.
  const { status, action, created_at } = notification;
  const texts = { id: `${notification.id}`, status: `${status}`, action: `${action}`, created_at: `${created_at}` };
  const event = { notification: { id: notification.id, data: { ...texts, ...data } }, opened };
  await Promise.all([...pages].map((send) => send(event)));
  return notification;
}
