import type { APIFailure, APIResponse } from '#/Core/Frame/Contracts/server';
import type { UserRecord } from '../records';
import type { Studio } from '../studio';
import { Refusal } from './refusal';

/** One request, read and understood, whatever form it came in. */
export interface APICall {
  method: string;
  namespace: string;
  path: string;
  params: Record<string, unknown>;
  data: Record<string, unknown>;
  /** By lower-case name. */
  headers: Record<string, string | undefined>;
}

export interface Call extends APICall {
  studio: Studio;
  /** The part of the path that the pattern leaves open, decoded; empty when it has none. */
  id: string;
  /** Whom the session id belongs to, when it is a valid one. */
  user?: UserRecord;
}

/** What the older form and a batch answer with. */
interface Responses {
  responses: unknown[];
}

export type Answer = APIResponse | APIFailure | Responses;

export type Handler = (call: Call) => Answer | Promise<Answer>;

/** Method and path, such as "POST push_notifications/:id", to what answers it. Each subject brings such a table. */
export type Paths = Record<string, Handler>;

/**
 * The open parts of a path that fits the pattern, or undefined when it does not. A part of the pattern that is `*` or
 * begins with a colon is open.
 */
export function matchPath(pattern: string, path: string): string[] | undefined {
  const wanted = pattern.split('/');
  const parts = path.split('/');
  const isOpen = (part: string) => part === '*' || part.startsWith(':');
  const fits = wanted.length === parts.length && wanted.every((part, index) => isOpen(part) || part === parts[index]);
  return fits ? parts.filter((_, index) => isOpen(wanted[index] ?? '')) : undefined;
}

export function findHandler(paths: Paths, method: string, path: string): { handler: Handler; id: string } {
  for (const [key, handler] of Object.entries(paths)) {
    const [keyMethod, pattern = ''] = key.split(' ');
    const open = keyMethod === method ? matchPath(pattern, path) : undefined;
    if (open) return { handler, id: decodeId(open[0] ?? '') };
  }
  throw new Refusal(404, 'The studio does not know this address.');
}

function decodeId(part: string): string {
  try {
    const id = decodeURIComponent(part);
    if (id !== '.' && id !== '..') return id;
  } catch {
    // Falls through: a stray percent sign is as little an id as a dot.
  }
  throw new Refusal(400, 'The studio cannot read this address.');
}

const refuseSession = () => new Refusal(5142, 'Please sign in again.');

/** For paths that need a customer: without a valid session they lead to the sign-up. */
export function signedIn(handler: (call: Call & { user: UserRecord }) => ReturnType<Handler>): Handler {
  return (call) => {
    if (!call.user) throw refuseSession();
    return handler({ ...call, user: call.user });
  };
}

/** For paths that need no session, but refuse one that has ended. A studio's own server may do so everywhere. */
export const unlessEnded =
  (handler: Handler): Handler =>
  (call) => {
    if (call.headers.authorization && !call.user) throw refuseSession();
    return handler(call);
  };

/** For paths that need one of the staff. */
export const forStaff = (handler: Handler): Handler =>
  signedIn((call) => {
    if (!call.user.staff) throw new Refusal(403, 'Only the staff of the studio can do this.');
    return handler(call);
  });
