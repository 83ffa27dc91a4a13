let handler: (error: unknown) => void = () => {};

export const setErrorHandler = (next: (error: unknown) => void): void => {
  handler = next;
};

/** What fails while a provider is built or an instance made: the caller gets nothing, this tells why. */
export const reportError = (error: unknown): void => handler(error);
