import type { APIError, APIErrorEntry, APIFailure, APIResponse, AnswerMeta } from '#/Core/Frame/Contracts/server';
import { INVALID_AUTHORIZATION } from '#/Core/Frame/Contracts/session';

const DEFAULT_MESSAGE = 'Something went wrong';

const madeHere = new WeakSet<object>();

/** The record of a failure for which the server has sent none: a lost connection, a time-out, the page of a gateway. */
export function createError(code: number, message = DEFAULT_MESSAGE): APIFailure {
  const failure = { error: [{ message, code }] };
  madeHere.add(failure);
  return failure;
}

/** False for a failure that `createError` has made. Its code does not tell: servers send the same numbers. */
export const isOfServer = (answer: object): boolean => !madeHere.has(answer);

const CONNECTION_ERROR = 100100;

export const isConnectionLost = (answer: object): boolean =>
  !isOfServer(answer) && (answer as APIFailure).error[0]?.code === CONNECTION_ERROR;

/** What the server says where it does not accept the session. */
export const findRefusal = (answer: APIResponse | APIFailure): APIErrorEntry | undefined =>
  'error' in answer ? answer.error?.find(({ code }) => code === INVALID_AUTHORIZATION) : undefined;

/** What the callers of the data source catch. */
export class ServerError extends Error implements APIError {
  readonly code: number;
  readonly error: APIErrorEntry[];
  readonly meta?: AnswerMeta;
  readonly isOfServer: boolean;

  constructor(failure: APIFailure) {
    const { error, meta } = failure;
    // Some refusals say nothing, and screens show no message that is empty.
    super(error[0]?.message || DEFAULT_MESSAGE);
    this.code = error[0]?.code ?? -1;
    this.error = error;
    this.meta = meta;
    this.isOfServer = isOfServer(failure);
  }
}

/**
 * What was under way in a session that has ended. It has no message, and screens show none that is empty: the customer who
 * is there now has not asked for it.
 */
export class SessionEnded extends ServerError {
  constructor() {
    super(createError(0));
    this.message = '';
  }
}

export class RequestTimeout extends Error {
  readonly code = -1;

  constructor() {
    super('Request timeout');
  }
}

/** The record for whatever ended a request: the server's own one stays as it is. */
export function toFailure(failure: unknown): APIFailure {
  if (failure instanceof RequestTimeout) return createError(failure.code, failure.message);
  const isRecord = typeof failure === 'object' && failure !== null && 'error' in failure;
  return isRecord ? (failure as APIFailure) : createError(CONNECTION_ERROR, 'Connection error');
}
