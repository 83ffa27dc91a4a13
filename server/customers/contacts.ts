import type { Address, Phone } from '#/Account/types';
import { asText } from '../api/asText';
import { nextId } from '../nextId';
import type { UserRecord } from '../records';
import type { AddressLines } from '../seed/users';

export type Contact = Address | Phone;

export function addContact<T extends Contact>(contacts: T[], fields?: Partial<T>): T {
  const contact = { ...fields, id: nextId(contacts), default: false } as T;
  contacts.push(contact);
  return contact;
}

/** What of it is missing is empty. */
export const readAddress = (record: Record<string, unknown>): AddressLines => ({
  address_line_one: asText(record.address_line_one),
  address_line_two: asText(record.address_line_two),
  postcode: asText(record.postcode),
});

/** There is always one as long as there are entries. */
export function markDefault<T extends { default: boolean }>(
  entries: T[],
  chosen = entries.find((one) => one.default) ?? entries[0],
): void {
  for (const entry of entries) entry.default = entry === chosen;
}

/** What a guest has left with the studio is the customer's once the guest signs in or up. */
export function handOver(guest: UserRecord, customer: UserRecord): void {
  move(guest.phones, customer.phones, 'value');
  move(guest.addresses, customer.addresses, 'address_formatted');
  customer.paymethods.push(...guest.paymethods.splice(0));
  markDefault(customer.paymethods);
  customer.favourites = [...new Set([...guest.favourites.splice(0), ...customer.favourites])];
  if ((guest.membership?.valid_to ?? 0) > (customer.membership?.valid_to ?? 0)) customer.membership = guest.membership;
  delete guest.membership;
}

/** Leaves out what the customer has already: forms ask for the same number again. */
function move<T extends Contact>(from: T[], to: T[], field: keyof T): void {
  for (const contact of from.splice(0)) {
    if (!to.some((one) => one[field] === contact[field])) addContact(to, contact);
  }
  markDefault(to);
}

/** Takes over which ways to write to them the customer allows, and leaves the others as they are. */
export function setChannels({ preferences }: UserRecord, allowed: Record<string, unknown>): UserRecord['preferences'] {
  const isChannel = (name: string) => name.startsWith('allow_');
  const changes = Object.entries(allowed).filter(([name, value]) => isChannel(name) && typeof value === 'boolean');
  return Object.assign(preferences, Object.fromEntries(changes));
}
