import { expectFields } from '../api/expectFields';
import { Refusal } from '../api/refusal';
import type { UserRecord } from '../records';
import type { Studio } from '../studio';

/** Guests, and customers whom the staff has added, have no password: none is theirs. */
export const isPasswordOf = ({ passwords }: Studio, { id }: UserRecord, password: unknown): boolean =>
  passwords.has(id) && passwords.get(id) === password;

/** For what the session alone does not allow. Who has come by another provider has no password, and leaves its field empty. */
export const isConfirmedBy = (studio: Studio, user: UserRecord, password: unknown): boolean =>
  studio.passwords.has(user.id) ? isPasswordOf(studio, user, password) : !password;

/** The device compares nothing: that the customer has typed the same twice is checked here. */
export function setPassword(studio: Studio, { id }: UserRecord, password: unknown, repeated: unknown): void {
  expectFields(studio, 'register', { password });
  if (password !== repeated) throw new Refusal(400, 'The two new passwords differ.');
  studio.passwords.set(id, String(password));
}
