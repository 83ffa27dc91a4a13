import { findChoiceItemByType, updateChoiceItem } from '#/Book/Data/Choices/choiceItems';
import type { Address, ChoiceItem, Phone } from '#/Book/types';
import type { BookingProcessState, BookingStepRequest } from '../types';
import { getCustomer, type Customer } from './bookings';
import type { ProcessContext } from './ProcessContext';

// How the studio reaches the customer: the summary asks for it.

type Details = Pick<BookingStepRequest, 'phone' | 'address'>;
type Lines = NonNullable<Details['address']>;

const getLines = ({ address_line_one, address_line_two, postcode }: Lines): Lines => ({
  address_line_one,
  address_line_two,
  postcode,
});

/** A postcode alone names no place: the booking may have begun with it. */
export const hasLine = (address?: Partial<Lines> | null): boolean =>
  [address?.address_line_one, address?.address_line_two].some((line) => line?.trim());

/** The form for an address is open for all who have none yet: left empty it is no address. */
const getGivenAddress = ({ address }: Details): Lines | undefined =>
  address && hasLine(address) ? getLines(address) : undefined;

const fillIn = (text?: string): string | undefined => text?.trim() || undefined;

/** What is left empty stays as the booking has it. */
export const getNames = ({ first_name, last_name, email }: BookingStepRequest) => ({
  first_name: fillIn(first_name),
  last_name: fillIn(last_name),
  email: fillIn(email),
});

/** Adds to the account what it does not know yet, also when the step is tried again after a failure. */
export async function saveDetails(context: ProcessContext, details: Details): Promise<Customer> {
  const customer = await getCustomer(context);
  const { phone } = details;
  const address = getGivenAddress(details);
  const isNewPhone = !!phone && !customer.phones.some(({ value }) => value === phone);
  const isNewAddress = !!address && !customer.addresses.some((saved) => isSameAddress(saved, address));
  if (isNewPhone) await context.savePhone?.execute(phone);
  if (isNewAddress) await context.saveAddress?.execute(address);
  return isNewPhone || isNewAddress ? getCustomer(context, true) : customer;
}

/** Records have null for what is left empty in the form. */
export const isSameAddress = (one: Partial<Lines>, other: Partial<Lines>): boolean =>
  (['address_line_one', 'address_line_two', 'postcode'] as const).every(
    (line) => (one[line] || '') === (other[line] || ''),
  );

/** As it is compared. Records have null for one that is left empty. */
const writePostcode = (text?: string | null): string => (text ?? '').replace(/\s/g, '').toUpperCase();

/**
 * Of the account's addresses the one for a booking that holds this: the same, or where that is a postcode alone, one that
 * lies there. For a booking that holds nothing it is the default one.
 */
export function findOwnAddress(addresses: readonly Address[], held?: Partial<Lines> | null): Address | undefined {
  const postcode = writePostcode(held?.postcode);
  const isFitting = (saved: Address): boolean => {
    if (held && hasLine(held)) return isSameAddress(saved, held);
    return postcode ? writePostcode(saved.postcode) === postcode : saved.default;
  };
  const fitting = addresses.filter(isFitting);
  return fitting.find((saved) => saved.default) ?? fitting[0];
}

/**
 * Answers the question for the address, where there is one. Without a given address the booking keeps its own, and one
 * that has none gets that of the account.
 */
export function fillAddress(choices: ChoiceItem[], details: Details, addresses: Address[]): ChoiceItem[] {
  const question = findChoiceItemByType(choices, 'address');
  const held = question?.value as Partial<Lines> | undefined;
  const address = getGivenAddress(details) ?? (hasLine(held) ? undefined : findOwnAddress(addresses, held));
  if (!question || !address) return choices;
  return updateChoiceItem(choices, { ...question, value: getLines(address) }).choice_items;
}

/**
 * Whether the studio knows who comes and where to, also without the summary. The name that a guest types there counts as
 * unknown: they come back to it to correct it.
 */
export function isContactKnown({ user, transaction }: Pick<BookingProcessState, 'user' | 'transaction'>): boolean {
  const question = findChoiceItemByType(transaction?.service?.choices ?? [], 'address');
  const isPlaceKnown = !question || hasLine(question.value as Partial<Lines> | undefined);
  const name = user ? !user.isAnonymous || user.first_name : transaction?.first_name;
  return isPlaceKnown && !!name;
}

/** A booking that holds one number keeps it, unless another one is given. Of several the account's default one counts. */
export function choosePhones(phones: readonly Phone[], given?: string, held: Phone[] = []): Phone[] {
  if (!given && held.length === 1) return held;
  const chosen = phones.filter((phone) => (given ? phone.value === given : phone.default));
  return chosen.length ? chosen : phones.slice(0, 1);
}
