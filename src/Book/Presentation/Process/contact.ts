import { findChoiceItemByType } from '#/Book/Data/Choices/choiceItems';
import { hasLine, isSameAddress } from '#/Book/Domain/Process/details';
import type { BookingProcessState, BookingStepRequest } from '#/Book/Domain/types';
import type { Address, BookingTransaction, Phone } from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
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
  address_line_one: '',
  address_line_two: '',
  postcode: '',
  disabled_postcode: false,
};

/** Follows the booking. As long as that stands where it was, what the customer has typed and chosen stays as well. */
export function showContact(
  shown: BookingProcessViewData,
  transaction: BookingTransaction | null,
  { phones, addresses }: Pick<BookingProcessState, 'phones' | 'addresses'>,
): ContactData {
  const before = shown.booking_transaction;
  const isSameBooking = !!before && !!transaction && isSameId(before.id, transaction.id);
  const isSamePlace = isSameBooking && before.state?.position === transaction.state?.position;
  const held = findChoiceItemByType(transaction?.service?.choices ?? [], 'address')?.value as Partial<Address> | null;
  return {
    ...(isSamePlace
      ? getForms(shown)
      : {
          ...getForms(noContact),
          visible_phone: !phones.length,
          visible_address: !addresses.length,
          postcode: held?.postcode ?? '',
        }),
    ...showNames(shown, transaction, isSameBooking, isSamePlace),
    phones: markOne(phones, (isSamePlace && findMarked(shown.phones, phones)) || findPhone(phones, transaction)),
    addresses: markOne(
      addresses,
      (isSamePlace && findMarked(shown.addresses, addresses)) || findAddress(addresses, held),
    ),
    disabled_postcode: !!held?.postcode,
  };
}

const getForms = (contact: ContactData) => {
  const { visible_phone, phone, visible_address, address_line_one, address_line_two, postcode } = contact;
  return { visible_phone, phone, visible_address, address_line_one, address_line_two, postcode };
};

/** What the booking has from the account is locked. What was typed here can be corrected, also once it is saved. */
function showNames(
  shown: ContactData,
  transaction: BookingTransaction | null,
  isSameBooking: boolean,
  isSamePlace: boolean,
): Names {
  const entries = names.flatMap((name) => {
    const saved = transaction?.[name] ?? '';
    const isTyped = isSameBooking && !shown[`disabled_${name}`] && !!shown[name];
    return [
      [name, isSamePlace && isTyped ? shown[name] : saved],
      [`disabled_${name}`, !!saved && !isTyped],
    ];
  });
  return Object.fromEntries(entries) as Names;
}

type Saved = Phone | Address;

export const markOne = <T extends Saved>(entries: readonly T[], marked: T | undefined): T[] =>
  entries.map((entry) => ({ ...entry, default: entry === marked }));

const findMarked = <T extends Saved>(shown: readonly T[], entries: readonly T[]): T | undefined => {
  const marked = shown.find((entry) => entry.default);
  return marked && entries.find(({ id }) => isSameId(id, marked.id));
};

/** A new booking may hold all numbers of the account. */
function findPhone(phones: readonly Phone[], transaction: BookingTransaction | null): Phone | undefined {
  const held = phones.filter(({ value }) => transaction?.phones?.some((phone) => phone.value === value));
  return [...held, ...phones].find((phone) => phone.default) ?? held[0];
}

/** The booking may hold one that the account does not know. Then none is marked, and the booking keeps it. */
const findAddress = (addresses: readonly Address[], held?: Partial<Address> | null): Address | undefined =>
  addresses.find((address) => (held && hasLine(held) ? isSameAddress(address, held) : address.default));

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
    phone: isPhoneTyped(shown) ? shown.phone : getMarked(shown.phones)?.value,
    address: isAddressAsked(shown) ? undefined : getAddress(shown),
  };
}

function getAddress(contact: ContactData): BookingStepRequest['address'] {
  const { address_line_one, address_line_two, postcode } = contact;
  return isAddressTyped(contact) ? { address_line_one, address_line_two, postcode } : getMarked(contact.addresses);
}
