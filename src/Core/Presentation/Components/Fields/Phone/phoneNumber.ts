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
  /** For the caller: "+" and digits alone, or nothing. */
  number: string;
}

/** Elsewhere the 0 that a number begins with at home is left out after the dial code. */
const KEEPING_ZERO = new Set(['bf', 'bj', 'cg', 'ci', 'ga', 'it', 'rw', 'sm', 'tj', 'va']);

const isWhole = (text: string): boolean => /^\D*\+/.test(text);

const toDigits = (text: string): string => text.replace(/\D/g, '');

/** The number with its "+", without which callers may keep it. */
function toWhole(text: string): string {
  const digits = toDigits(text);
  return digits && `+${digits}`;
}

/** The number as it is called from everywhere. A dial code alone is none. */
function toNumber({ country, national }: PhoneNumber): string {
  if (isWhole(national)) return toWhole(national);
  const digits = toDigits(national);
  const called = KEEPING_ZERO.has(country.iso2) ? digits : digits.replace(/^0/, '');
  return called && country.dialCode + called;
}

function findCountry(number: string): Country | undefined {
  const found = countries.filter(({ dialCode }) => number.startsWith(dialCode));
  return found.sort((a, b) => a.priority - b.priority)[0];
}

/** Where there is no known dial code the country stays, and with it the code that is sent with further digits. */
function takeApart(text: string, country: Country): PhoneNumber {
  const number = toWhole(text);
  const found = findCountry(number);
  if (!found) return { country, national: text };
  return { country: found, national: number.slice(found.dialCode.length) };
}

/** The caller has another value. Mostly it is what the field has just reported. */
export function followValue(value: FieldValue, shown: PhoneNumber): PhoneNumber {
  const text = toText(value);
  const isShown = text === shown.national || toWhole(text) === toNumber(shown);
  return isShown ? shown : takeApart(text, shown.country);
}

/** With what was typed for this value before, the field shows that again. */
export const startNumber = (value: FieldValue, code = '', typed?: PhoneNumber): PhoneNumber =>
  followValue(value, typed ?? { country: getCountry(code) ?? getCountry('us')!, national: '' });

/**
 * The change when the customer has typed. A whole number is taken apart. Of a national one the country and the digits
 * stay, also when these complete another dial code: a phone ignores a new text when the next key was faster, and the
 * digits would be sent twice.
 */
export function typeText(text: string, { country }: PhoneNumber): Change {
  const shown = isWhole(text) ? takeApart(text, country) : { country, national: text };
  return { shown, number: toNumber(shown) };
}

/** The change when the customer has picked a country. Digits that are there decide which country the field shows. */
export function chooseCountry(country: Country, { national }: PhoneNumber): Change {
  const chosen = { country, national };
  const number = toNumber(chosen);
  const found = takeApart(number, country);
  return { shown: found.country === country ? chosen : found, number };
}
