type Handler = (error: unknown) => void;

let handler: Handler = () => {};
let isReporting = false;

/** The core hands errors on to the application's error channel. */
export const setErrorHandler = (next: Handler): void => {
  handler = next;
};

/** For errors that must not reach the caller: of an observer, or of a class that the container makes or destroys. */
export function reportError(error: unknown): void {
  console.error(error);
  // An observer of the error channel that fails itself would lead back to the channel.
  if (isReporting) return;
  isReporting = true;
  try {
    handler(error);
  } catch (failure) {
    console.error(failure);
  } finally {
    isReporting = false;
  }
}
