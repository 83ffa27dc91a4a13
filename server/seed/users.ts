/*
 * Makes the customers, the staff member and the guests that the server begins with. `customer`
 * supplies a complete record with empty lists and every permission off, and `users` spreads it and
 * overrides what makes each person different. Membership dates are counted from the `now` that is
 * passed in, so they keep their distance from the start. Passwords stand apart from the records
 * and are joined to them by id.
 */
import type { Address } from '#/Account/types';
import type { UserRecord } from '../records';
import { file } from './files';

/**
 * In seconds, so `now` has to be in seconds as well, not in the milliseconds of `Date.now()`.
 */
const DAY = 24 * 60 * 60;

/**
 * In each entry the spread comes first: placed last, it would put the empty defaults back over the
 * fields set here. The memberships cover the cases: running, none, ended a day ago, and cancelled
 * with twelve days left. Favourites are the bare numbers of recordings, such as 606 for
 * `media-606`.
 */
export const users = (now: number): UserRecord[] => [
  {
    ...customer(1, 'anna@lumet.test', 'Anna', 'Reed'),
    avatar: { url: file('lotus-square.jpg') },
    phones: [{ id: 11, value: '+447700900123', default: true }],
    addresses: [
      address(11, '14 Lamb Street', 'Flat 3', 'E1 6AN', true),
      address(12, '45 Frith Street', 'Flat 8', 'W1D 3QF'),
    ],
    paymethods: [
      { id: 'pm_1', payment_method_id: 'card', label: 'Visa •••• 4242', brand: 'visa', default: true },
      { id: 'pm_2', payment_method_id: 'card', label: 'Amex •••• 0005', brand: 'amex', default: false },
    ],
    membership: { valid_to: now + 30 * DAY, cancellation_requested: false },
    referral_code: 'ANNA25',
    favourites: [606, 602],
  },
  {
    ...customer(2, 'ben@lumet.test', 'Ben', 'Cole'),
    addresses: [address(21, '90 Tanner Street', '', 'SE1 7PB', true)],
  },
  customer(3, 'cara@lumet.test'),
  {
    ...customer(4, 'dan@lumet.test', 'Dan', 'Frost'),
    membership: { valid_to: now - DAY, cancellation_requested: false },
  },
  {
    ...customer(5, 'eve@lumet.test', 'Eve', 'Lind'),
    membership: { valid_to: now + 12 * DAY, cancellation_requested: true },
  },
  { ...customer(6, 'staff@lumet.test', 'Mia', 'Hart'), avatar: { url: file('person-3.jpg') }, staff: true },
  customer(7, 'frank@lumet.test'),
];

/** The staff has invited her. She is no customer yet. */
export const gina = { first_name: 'Gina', last_name: 'Moss', phone: '+447700900177', email: 'gina@lumet.test' };

/** Everybody's. `npm start` tells it. */
export const PASSWORD = 'Lumet-2024';

/** By the user's id. Frank has none: the staff has added him, and he has not claimed his account yet. */
export const passwords = (): Map<number, string> => new Map([1, 2, 3, 4, 5, 6].map((id) => [id, PASSWORD]));

/**
 * The same defaults as a customer, but with type 1 and no username or name, so the referral code
 * of guest 50 is `FRIEND50`.
 */
export const guest = (id: number): UserRecord => ({ ...customer(id), type_id: 1 });

/**
 * Each call makes new lists and new preferences, so changing one record does not touch another.
 */
export function customer(id: number, username?: string, first_name?: string, last_name?: string): UserRecord {
  // The referral code is the first name in capitals and the id: `BEN2`, or `FRIEND3` without a
  // name. An empty string is not replaced by `??` and would leave the number alone.
  return {
    id,
    type_id: 2,
    username,
    first_name,
    last_name,
    language: 'en',
    phones: [],
    addresses: [],
    preferences: {
      id,
      preferences_submitted: false,
      allow_mk_call: false,
      allow_mk_email: false,
      allow_mk_letter: false,
      allow_mk_push_notification: false,
      allow_mk_sms: false,
      allow_mk_messenger: false,
    },
    paymethods: [],
    delete_account_requested: false,
    referral_code: `${first_name?.toUpperCase() ?? 'FRIEND'}${id}`,
    favourites: [],
  };
}

/**
 * The formatted text is worked out once, here. Whoever changes a line later has to call
 * `formatAddress` again.
 */
function address(id: number, one: string, two: string, postcode: string, isDefault = false): Address {
  const lines = { address_line_one: one, address_line_two: two, postcode };
  return { id, ...lines, address_formatted: formatAddress(lines), default: isDefault };
}

export type AddressLines = Pick<Address, 'address_line_one' | 'address_line_two' | 'postcode'>;

/**
 * The second line, such as the flat, goes before the street. `filter(Boolean)` drops empty or
 * missing parts, so an address without a flat does not begin with a comma.
 */
export const formatAddress = ({ address_line_one, address_line_two, postcode }: AddressLines): string =>
  [address_line_two, address_line_one, postcode].filter(Boolean).join(', ');
