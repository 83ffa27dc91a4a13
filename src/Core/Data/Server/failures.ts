import type { APIError, APIErrorEntry, APIFailure, AnswerMeta } from '#/Core/Frame/Contracts/server';

const DEFAULT_MESSAGE = 'Something went wrong';

export const createError = (code: number, message = DEFAULT_MESSAGE): APIFailure => ({ error: [{ message, code }] });

/** What the callers of the data source catch. */
export class ServerError extends Error implements APIError {
  readonly code: number;
  readonly error: APIErrorEntry[];
  readonly meta?: AnswerMeta;

  constructor({ error, meta }: APIFailure) {
    super(error[0]?.message ?? DEFAULT_MESSAGE);
    this.code = error[0]?.code ?? -1;
    this.error = error;
    this.meta = meta;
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
  const isOfServer = typeof failure === 'object' && failure !== null && 'error' in failure;
  return isOfServer ? (failure as APIFailure) : createError(100100, 'Connection error');
}
