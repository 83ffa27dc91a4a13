import { randomUUID } from 'node:crypto';
import { nextId } from '../nextId';
import type { UserRecord } from '../records';
import type { Studio } from '../studio';

export function findCustomer({ records }: Studio, email: unknown): UserRecord | undefined {
  const wanted = String(email).trim().toLowerCase();
  return records.user.find(({ username }) => username?.toLowerCase() === wanted);
}

/** A guest or a customer. */
export function addUser({ records }: Studio, create: (id: number) => UserRecord): UserRecord {
  const user = create(nextId(records.user));
  records.user.push(user);
  return user;
}

/** Each sign-in has a session of its own, and the earlier ones go on. Gives the session id. */
export function beginSession({ sessions }: Studio, { id }: UserRecord): string {
  const sid = randomUUID();
  sessions.set(sid, id);
  return sid;
}
