import { findChoiceItemByType } from '#/Book/Data/Choices/choiceItems';
import { choosePhones, findOwnAddress, hasLine, isSameAddress } from '#/Book/Domain/Process/details';
import type { BookingProcessState, BookingStepRequest } from '#/Book/Domain/types';
import type { Address, BookingTransaction, Phone } from '#/Book/types';
import type { BookingProcessViewData, ContactData } from './types';

// The part of the summary that asks how the studio reaches the customer.

const names = ['first_name', 'last_name', 'email'] as const;
type Name = (typeof names)[number];
type Names = Pick<ContactData, Name | `disabled_${Name}`>;

export const noContact: ContactData = {
  first_name: '',
  last_name: '',
  email: '',
  disabled_first_name: false,
  disabled_last_name: false,
  disabled_email: false,
  phones: [],
  addresses: [],
  visible_phone: false,
  visible_address: false,
  phone: '',
  typed_phone: undefined,
  address_line_one: '',
  address_line_two: '',
  postcode: '',
  disabled_postcode: false,
};

/**
 * Follows the booking's record. What the customer has typed and chosen here stays until the booking ends, also when they go
 * back to the search, which begins a new record.
 */
export function showContact(
  shown: BookingProcessViewData,
  transaction: BookingTransaction | null,
  { phones, addresses }: Pick<BookingProcessState, 'phones' | 'addresses'>,
): ContactData {
  const before = (transaction && shown.booking_transaction) ?? undefined;
  return {
    ...showNames(shown, transaction, before),
    ...showPhones(shown, transaction, before, phones),
    ...showAddresses(shown, transaction, before, addresses),
  };
}

/** What the booking has from the account is locked. What was typed here can be corrected, also once it is saved. */
function showNames(shown: ContactData, transaction: BookingTransaction | null, before?: BookingTransaction): Names {
  const entries = names.flatMap((name) => {
    const saved = transaction?.[name] ?? '';
    const isTyped = !!before && !shown[`disabled_${name}`] && !!(shown[name] || before[name]);
    return [
      [name, (isTyped && shown[name]) || saved],
      [`disabled_${name}`, !!saved && !isTyped],
    ];
  });
  return Object.fromEntries(entries) as Names;
}

function showPhones(
  shown: BookingProcessViewData,
  transaction: BookingTransaction | null,
  before: BookingTransaction | undefined,
  phones: readonly Phone[],
) {
  const given = before && phones.find(({ value }) => value === getPhone(shown));
  const isTyping = !!before && !isAllSaved(shown) && isPhoneTyped(shown) && !given;
  return {
    phones: markOne(phones, given ?? findPhone(phones, transaction)),
    visible_phone: isTyping || !phones.length,
    phone: isTyping ? shown.phone : '',
    typed_phone: isTyping ? shown.typed_phone : undefined,
  };
}

function showAddresses(
  shown: BookingProcessViewData,
  transaction: BookingTransaction | null,
  before: BookingTransaction | undefined,
  addresses: readonly Address[],
) {
  const held = getHeldAddress(transaction);
  const postcode = held.postcode ?? '';
  // A question that comes earlier may have been answered anew. Then that counts.
  const isKept = !!before && isSameAddress(getHeldAddress(before), held);
  const find = (wanted?: Partial<Address>) => wanted && addresses.find((address) => isSameAddress(address, wanted));
  const chosen = (isKept && find(getAddress(shown))) || findOwnAddress(addresses, held);
  const isFilledIn = shown.visible_address && (hasLine(shown) || shown.postcode !== postcode);
  const isTyping = isKept && !isAllSaved(shown) && isFilledIn && !find(shown);
  const { address_line_one, address_line_two } = isTyping ? shown : noContact;
  return {
    addresses: markOne(addresses, chosen),
    // The booking may hold one that the account does not know. Then none is marked, and the booking keeps it.
    visible_address: isTyping || !addresses.length || (!chosen && !!postcode && !hasLine(held)),
    address_line_one,
    address_line_two,
    postcode: isTyping ? shown.postcode : postcode,
    disabled_postcode: !!postcode,
  };
}

/** The payment comes after the summary. */
const isAllSaved = ({ process_step }: BookingProcessViewData): boolean => process_step !== 'booking';

const getHeldAddress = (transaction: BookingTransaction | null): Partial<Address> =>
  (findChoiceItemByType(transaction?.service?.choices ?? [], 'address')?.value as Partial<Address> | null) ?? {};

type Saved = Phone | Address;

export const markOne = <T extends Saved>(entries: readonly T[], marked: T | undefined): T[] =>
  entries.map((entry) => ({ ...entry, default: entry === marked }));

/** The one that it holds may be none of the account. Then none is marked, and the booking keeps it. */
function findPhone(phones: readonly Phone[], transaction: BookingTransaction | null): Phone | undefined {
  const [booked] = choosePhones(phones, undefined, transaction?.phones);
  return phones.find(({ value }) => value === booked?.value);
}

export const getMarked = <T extends Saved>(entries: readonly T[]): T | undefined =>
  entries.find((entry) => entry.default);

/** A form that is open and empty counts as closed. */
export const isPhoneTyped = ({ visible_phone, phone }: ContactData): boolean => visible_phone && !!phone;
export const isAddressTyped = (contact: ContactData): boolean => contact.visible_address && hasLine(contact);

/** Whether one of the questions beside the contact is for the address. Its answer counts. */
export const isAddressAsked = ({ choice_items }: Pick<BookingProcessViewData, 'choice_items'>): boolean =>
  !!findChoiceItemByType(choice_items, 'address');

/** What the booking gets. Names that the account has given stay as they are. */
export function getContact(shown: BookingProcessViewData): Pick<BookingStepRequest, 'phone' | 'address' | Name> {
  const typed = names.filter((name) => !shown[`disabled_${name}`]);
  return {
    ...Object.fromEntries(typed.map((name) => [name, shown[name]])),
    phone: getPhone(shown),
    address: isAddressAsked(shown) ? undefined : getAddress(shown),
  };
}

const getPhone = (contact: ContactData): string | undefined =>
  isPhoneTyped(contact) ? contact.phone : getMarked(contact.phones)?.value;

function getAddress(contact: ContactData): BookingStepRequest['address'] {
  const { address_line_one, address_line_two, postcode } = contact;
  return isAddressTyped(contact) ? { address_line_one, address_line_two, postcode } : getMarked(contact.addresses);
}
