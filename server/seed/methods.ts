/*
 * Holds named sets of payment methods and hands out a copy of the one asked for. The constants are
 * built once, on loading, from method and withSetup, and several sets share the same card object.
 * That is why changes are made on new objects and methods never gives out the originals.
 */
import { Refusal } from '../api/refusal';
import type { MethodRecord } from '../records';
import { icon } from './files';

/**
 * Written out by hand, since method would add a setup and require a payment method.
 */
const studio: MethodRecord = {
  id: 'studio',
  title: 'Pay at the studio',
  message: 'You pay when you come, by card or in cash.',
  requires_paymethod: false,
};

/**
 * The plain card, from which other sets derive theirs by spreading or through withSetup.
 */
const card = method('card', 'Card', 'stripe_payment_create', {
  public_key: 'pk_test_lumet',
  country_code: 'GB',
  test_env: true,
  apple_pay: true,
  google_pay: true,
  unsupported_brands: [],
});

/**
 * The spread comes first, so that message and icon are added to what method returns.
 */
const cash: MethodRecord = {
  ...method('cash', 'Cash', 'cash'),
  message: 'You pay in cash when you come.',
  icon_image_url: icon('cash'),
};

const goCardless: MethodRecord = {
  ...method('gocardless', 'From your bank', 'gocardless_payment_create', { test_env: true }),
  message: 'You confirm the payment with your bank.',
  icon_image_url: icon('bank'),
};

/**
 * Gives no payload, so method puts in an empty one.
 */
const directDebit: MethodRecord = {
  ...method('direct_debit', 'Direct debit', 'accesspaysuite_payment_create'),
  icon_image_url: icon('bank'),
};

/** Hidden outside of a page of Apple's browser that shows the application within another page. */
const applePay: MethodRecord = {
  id: 'apple_pay',
  title: 'Apple Pay',
  style: 'apple_pay',
  vendor: 'apple_pay',
  requires_paymethod: true,
};

/** What the studio offers, and for each way in which a payment can begin a set that leads there. */
const SETS = {
  default: [card, studio],
  none: [],
  studio: [studio],
  cash: [cash],
  card: [{ ...card, new_cards_only: true }],
  card_only_saved: [card],
  gocardless: [goCardless],
  accesspaysuite: [directDebit],
  many: [withSetup(card, { unsupported_brands: ['amex'] }), cash, goCardless, directDebit, studio, applePay],
  unsupported: [method('paper', 'Cheque', 'cheque_payment_create')],
  no_secret: [{ ...withSetup(card, { client_secret: '' }), new_cards_only: true }],
} satisfies Record<string, MethodRecord[]>;

/**
 * Follows the keys of SETS, which satisfies keeps exact: a new set is a valid name at once.
 */
export type MethodSet = keyof typeof SETS;

export function methods(set: MethodSet): MethodRecord[] {
  // The type holds only while compiling, so the name is checked again here. Object.hasOwn also
  // refuses inherited names such as toString.
  if (!Object.hasOwn(SETS, set)) throw new Refusal(400, `There are the sets ${Object.keys(SETS).join(', ')}.`);
  // A deep copy, so that a caller may change its list without changing the next answer.
  return structuredClone(SETS[set]);
}

type Payload = NonNullable<MethodRecord['setup']>['payload'];

function method(id: string, title: string, type: string, payload: Payload = {}): MethodRecord {
  return { id, title, requires_paymethod: true, setup: { type, payload } };
}

/**
 * Returns a new record and leaves the given one as it was.
 */
function withSetup(record: MethodRecord, changes: Payload): MethodRecord {
  // A record without a setup gets an empty type, and spreading its missing payload adds nothing.
  const { type = '', payload } = record.setup ?? {};
  // Merges one level deep: for many, the list of unsupported_brands becomes amex alone, while
  // public_key stays.
  return { ...record, setup: { type, payload: { ...payload, ...changes } } };
}
