import { links } from '#/Platform/Links/links';

/**
 * Opens an address outside of the application, or fails with the text that the customer reads then. The system is not
 * asked beforehand: iPhones whose browser is not Safari would say that nothing opens web pages.
 */
export const openAddress = (address: string, failure: string): Promise<void> =>
  links.open(address).catch((cause: unknown) => {
    throw new Error(failure, { cause });
  });
