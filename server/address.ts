/**
 * The studio's own address, as it stands in the seed. Every answer puts the address that the request came to in its
 * place: a phone, a browser and a test each reach the pictures.
 */
export const STUDIO_URL = 'https://lumet.test';

/** Of the studio's desk. */
export const PHONE = '+44 20 7946 0100';

export function atAddress(text: string, origin: string): string {
  return text.replaceAll(STUDIO_URL, origin);
}

/** Whether a page comes from this machine, or a request has asked for it by that name. Any port will do. */
export const isOwnMachine = (address: string): boolean =>
  /^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?(\/|$)/.test(address);
