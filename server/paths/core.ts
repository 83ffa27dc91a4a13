import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import { deepMerge } from '#/Core/Frame/Helpers/deepMerge';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { readsGerman } from '../api/language';
import type { Call, Paths } from '../api/paths';
import { Refusal } from '../api/refusal';
import { patched } from '../patched';
import { configuration } from '../seed/configuration';
import { german, untranslated } from '../seed/german';

const RESOURCE_TYPES = ['default', 'screen', 'media', 'class_event', 'book', 'tip'];
const SEEN = 3000;

/** What the application needs to start, and what it reports while it runs. */
export const corePaths: Paths = {
  'GET configuration': (call) => ({ data: configurationFor(call) }),
  'GET profiles': ({ studio }) => ({
    data: studio.records.profile
      .filter(({ hidden }) => !hidden)
      .map(({ keyword, title, image_url }) => ({ keyword, title, image_url })),
  }),
  'GET validations': ({ studio }) => ({ data: studio.records.validation }),

  'POST user_applications': ({ studio, data }) => {
    expectTexts(data, 'guid', 'version', 'os');
    // The device keeps the id, but never sends it: the guid tells who comes back.
    const known = studio.devices.findIndex((device) => device.guid === data.guid);
    const index = known < 0 ? studio.devices.length : known;
    const device = { ...data, id: index + 1 };
    studio.devices[index] = device;
    return { data: device };
  },
  'POST resource_events': ({ data }) => {
    expectTexts(data, 'event', 'resource_type');
    if (!RESOURCE_TYPES.includes(String(data.resource_type)) || !isRecord(data.payload)) {
      throw new Refusal(400, 'The studio cannot read this event.');
    }
    return { data: true };
  },
  'POST exceptions': ({ data }) => {
    if (!Array.isArray(data.exceptions)) throw new Refusal(400, 'A report needs its list of exceptions.');
    return { data: true };
  },

  'GET push_notifications': ({ studio, params }) => {
    const after = Number(params.created_at_gt ?? 0);
    return { data: studio.records.notification.filter(({ created_at = 0 }) => created_at > after) };
  },
  'GET push_notifications/:id': (call) => ({ data: [findNotification(call)].filter(Boolean) }),
  'POST push_notifications/:id': (call) => {
    const notification = findNotification(call);
    if (!notification) throw new Refusal(404, 'The studio does not know this notification.');
    if (call.data.status !== SEEN) throw new Refusal(400, 'A notification can only be marked as seen.');
    notification.status = SEEN;
    return {};
  },
};

function configurationFor(call: Call): ConfigurationTree {
  const { studio, headers } = call;
  const chosen = headers['x-client-profile'];
  // The application encodes a keyword that no header can carry.
  const profile = studio.records.profile.find(
    ({ keyword }) => keyword === chosen || encodeURIComponent(keyword) === chosen,
  );
  if (chosen && !profile) throw new Refusal(5141, 'Please choose your region again.');
  const texts = readsGerman(call) ? german() : untranslated();
  return patched(deepMerge(configuration(), texts, profile?.configuration ?? {}), studio.configurationPatch);
}

function findNotification({ studio, id }: Call) {
  return studio.records.notification.find((notification) => isSameId(notification.id, id));
}

function expectTexts(data: Record<string, unknown>, ...names: string[]): void {
  const missing = names.filter((name) => typeof data[name] !== 'string' || !data[name]);
  if (missing.length) throw new Refusal(400, `This is missing: ${missing.join(', ')}.`);
}
