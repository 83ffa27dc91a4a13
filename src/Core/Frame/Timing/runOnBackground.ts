import { waitTimeout } from './waitTimeout';

/**
 * Runs `task` once the current turn is over, so that the caller returns (and the screen answers) first.
 * Completes with the task's result or fails with its failure: a caller that does not wait handles failures in the task.
 */
export async function runOnBackground<Result>(task: () => Result | Promise<Result>): Promise<Result> {
  // A timer and not a resolved promise: promise callbacks still belong to the current turn and would hold up drawing.
  await waitTimeout(0);
  return task();
}
