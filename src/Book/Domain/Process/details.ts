import { findChoiceItemByType, updateChoiceItem } from '#/Book/Data/choiceItems';
import type { Address, ChoiceItem, Phone } from '#/Book/types';
import type { BookingStepRequest } from '../types';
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

/** The form for an address is open for all who have none yet: left empty it is no address. */
const getTypedAddress = ({ address }: Details): Lines | undefined =>
  address && Object.values(getLines(address)).some(Boolean) ? getLines(address) : undefined;

/** Adds to the account what it does not know yet, also when the step is tried again after a failure. */
export async function saveDetails(context: ProcessContext, details: Details): Promise<Customer> {
  const customer = await getCustomer(context);
  const { phone } = details;
  const address = getTypedAddress(details);
  const isNewPhone = !!phone && !customer.phones.some(({ value }) => value === phone);
  const isNewAddress = !!address && !customer.addresses.some((saved) => isSameAddress(saved, address));
  if (isNewPhone) await context.savePhone?.execute(phone);
  if (isNewAddress) await context.saveAddress?.execute(address);
  return isNewPhone || isNewAddress ? getCustomer(context, true) : customer;
}

const isSameAddress = (one: Lines, other: Lines): boolean =>
  JSON.stringify(getLines(one)) === JSON.stringify(getLines(other));

/** Answers the question for the address, where there is one: with what the customer has typed, else with their own. */
export function fillAddress(choices: ChoiceItem[], details: Details, addresses: Address[]): ChoiceItem[] {
  const question = findChoiceItemByType(choices, 'address');
  const address = getTypedAddress(details) ?? addresses.find((saved) => saved.default);
  if (!question || !address) return choices;
  return updateChoiceItem(choices, { ...question, value: getLines(address) }).choice_items;
}

export function choosePhones(phones: Phone[], typed?: string): Phone[] {
  const chosen = phones.filter((phone) => (typed ? phone.value === typed : phone.default));
  return chosen.length ? chosen : phones.slice(0, 1);
}
