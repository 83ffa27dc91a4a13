import { type FieldValue, toText } from '../fieldRules';
import { countries, type Country, getCountry } from './countries';

/** What a phone field shows: a country with its dial code, and the digits after that. */
export interface PhoneNumber {
  country: Country;
  /** A number that begins with no known dial code stands here whole. */
  national: string;
}

interface Change {
  shown: PhoneNumber;
  /** For the caller. */
  number: string;
}

const isWhole = (text: string): boolean => text.trimStart().startsWith('+');

/** A dial code alone is no number. */
const toNumber = ({ country, national }: PhoneNumber): string =>
  isWhole(national) || !national.trim() ? national.trim() : country.dialCode + national;

/** Callers may keep a number without its "+". */
const addPlus = (text: string): string => (isWhole(text) || !text ? text.trim() : `+${text}`);

function findCountry(number: string): Country | undefined {
  const found = countries.filter(({ dialCode }) => number.startsWith(dialCode));
  return found.sort((a, b) => a.priority - b.priority)[0];
}

/** Where there is no known dial code the country stays, and with it the code that is sent with further digits. */
function takeApart(text: string, country: Country): PhoneNumber {
  const number = addPlus(text);
  const found = findCountry(number);
  if (!found) return { country, national: text };
  return { country: found, national: number.slice(found.dialCode.length).trimStart() };
}

/** The caller has another value. Mostly it is what the field has just reported. */
export function followValue(value: FieldValue, shown: PhoneNumber): PhoneNumber {
  const text = toText(value);
  const isShown = text === shown.national || addPlus(text) === toNumber(shown);
  return isShown ? shown : takeApart(text, shown.country);
}

export const startNumber = (value: FieldValue, code = ''): PhoneNumber =>
  followValue(value, { country: getCountry(code) ?? getCountry('us')!, national: '' });

/**
 * The change when the customer has typed. A whole number is taken apart. Of a national one the country and the digits
 * stay, also when these complete another dial code: a phone ignores a new text when the next key was faster, and the
 * digits would be sent twice.
 */
export function typeText(text: string, { country }: PhoneNumber): Change {
  const typed = { country, national: text };
  const shown = isWhole(text) ? takeApart(text, country) : typed;
  return { shown, number: shown.national && toNumber(typed) };
}

/** The change when the customer has picked a country. Digits that are there decide which country the field shows. */
export function chooseCountry(country: Country, { national }: PhoneNumber): Change {
  const number = toNumber({ country, national });
  return { shown: takeApart(number, country), number };
}
