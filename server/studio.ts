import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import type { NewVersion } from '#/Core/Frame/Contracts/server';
import type { LoggedRequest } from './api/carryOut';
import type { Rule } from './api/rules';
import type { Period } from './booking/slots';
import { createClock, type Clock } from './clock';
import { sendMail, type Grant, type Mail } from './customers/mails';
import type { IssuedCode } from './oauth';
import type { Payment } from './payments/payments';
import type { Records } from './records';
import { appointments, clients, units } from './seed/appointments';
import { bookings, vouchers } from './seed/bookings';
import { contents } from './seed/contents';
import { credits } from './seed/credits';
import { events } from './seed/events';
import { collections, media } from './seed/media';
import { menus } from './seed/menus';
import { methods } from './seed/methods';
import { notifications } from './seed/notifications';
import { profiles } from './seed/profiles';
import { providers } from './seed/providers';
import { services } from './seed/services';
import { gina, passwords, users } from './seed/users';
import { validations } from './seed/validations';

/** What the application has to name itself with. */
export const APPLICATION_TOKEN = 'lumet-local';

/** Whatever one server knows. Nothing of it stands outside, so that many can run in one process. */
export interface Studio extends StudioState {
  /** Hand a push notification to the pages that are open at the moment. */
  pages: Set<(event: object) => Promise<void>>;
  /** One line for each request: method, path and code, never what it carries. */
  log(line: string): void;
}

interface StudioState {
  clock: Clock;
  records: Records;
  /** What a test has laid over the configuration. */
  configurationPatch: ConfigurationTree;
  /** Session id to the user's id. */
  sessions: Map<string, number>;
  /** By the user's id. They stand in no record, since records are sent. */
  passwords: Map<number, string>;
  mails: Mail[];
  /** The tokens of mailed links that have not been used. */
  grants: Map<string, Grant>;
  /** What the provider of a sign-in has issued, by code. */
  codes: Map<string, IssuedCode>;
  /** What the providers of payments have been asked for, the latest last. */
  payments: Payment[];
  /** Times that a test has sold. */
  sold: Period[];
  /** Texts that the device keeps here, by its own keys. */
  values: Map<string, string>;
  /** The installations that have named themselves. */
  devices: Array<{ id: number; guid?: unknown }>;
  uploads: Map<string, File>;
  /** Short links by their code. */
  links: Map<string, string>;
  newVersion?: NewVersion;
  rules: Rule[];
  requests: LoggedRequest[];
}

export function createStudio(log: Studio['log']): Studio {
  return { ...freshState(), pages: new Set(), log };
}

/** Open pages stay connected: a test resets the studio and goes on with the same page. */
export function resetStudio(studio: Studio): void {
  Object.assign(studio, freshState());
}

/**
 * Sets the clock, and with it the dates that customers begin with. Bookings and pages take theirs from the clock whenever
 * they are read.
 */
export function setTime({ clock, records }: Studio, time?: number): void {
  clock.set(time);
  const now = Math.trunc(clock.now() / 1000);
  records.notification = notifications(now);
  for (const { id, membership } of users(now)) {
    const user = records.user.find((one) => one.id === id);
    if (user?.membership && membership) user.membership = membership;
  }
}

function freshState(): StudioState {
  const clock = createClock();
  const now = Math.trunc(clock.now() / 1000);
  const state: StudioState = {
    clock,
    records: {
      profile: profiles(),
      notification: notifications(now),
      validation: validations(),
      user: users(now),
      provider: providers(),
      menu: menus(),
      content: contents(clock),
      event: events(clock),
      media: media(),
      collection: collections(),
      method: methods('default'),
      service: services(),
      booking: bookings(clock),
      voucher: vouchers(),
      credit: credits(clock),
      appointment: appointments(clock),
      client: clients(),
      unit: units(),
    },
    configurationPatch: {},
    sessions: new Map(),
    passwords: passwords(),
    mails: [],
    grants: new Map(),
    codes: new Map(),
    payments: [],
    sold: [],
    values: new Map(),
    devices: [],
    uploads: new Map(),
    links: new Map(),
    newVersion: undefined,
    rules: [],
    requests: [],
  };
  sendMail(state, 'invitation', gina, 'invite-gina');
  return state;
}
