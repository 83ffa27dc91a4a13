import type { APIFailure } from '#/Core/Frame/Contracts/server';

/** What the studio does not do, and the reason that the customer reads. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** The record of a refusal. Any other error is a fault of this server and goes on. */
export function asFailure(error: unknown): APIFailure {
  if (error instanceof Refusal) return { error: [{ message: error.message, code: error.code }] };
  throw error;
}

/** A request that a test has broken: it ends with a bare status, or without one by a cut connection. */
export class Interruption extends Error {
  constructor(readonly status?: number) {
    super('This request was interrupted on purpose');
  }
}
