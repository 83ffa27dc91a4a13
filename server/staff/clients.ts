import { asText } from '../api/asText';
import { expectFields } from '../api/expectFields';
import type { Call } from '../api/paths';
import { nextId } from '../nextId';
import type { ClientRecord } from '../records';
import { findSaved } from './findSaved';

const FIELDS = ['first_name', 'last_name', 'phone', 'email', 'address', 'city', 'postcode', 'guid'] as const;

/** Adds a customer, or changes the one that the request names. What the request leaves out stays. */
export function saveClient({ studio, data }: Call): ClientRecord {
  const { client: clients } = studio.records;
  const saved = findSaved(clients, data);
  const fields = FIELDS.filter((field) => field in data).map((field) => [field, asText(data[field])]);
  const client: ClientRecord = { ...saved, ...Object.fromEntries(fields), id: saved?.id ?? nextId(clients) };
  const { first_name, email, phone } = client;
  // Phones are kept without their plus, and not everybody has one.
  expectFields(studio, 'register', { first_name, email, ...(phone && { phone: `+${phone}` }) });
  clients.splice(saved ? clients.indexOf(saved) : clients.length, 1, client);
  return client;
}
