import data from '#/Core/Assets/Images/countries.json';
import { getCountryNames } from './countryNames';

export interface Country {
  /** In English, spelled for a plain keyboard. */
  name: string;
  /** Its two letters, in lower case. */
  iso2: string;
  /** With its "+". */
  dialCode: string;
  /** Of the countries whose dial codes fit a number the one with the lowest is taken. */
  priority: number;
  /** Of its flag in the row of all flags, from the left. */
  image_position: number;
}

/** All countries in the order of their names. The bundler runs this file when a phone field is first drawn. */
export const countries: readonly Country[] = data.map((country) => ({ ...country, dialCode: `+${country.dialCode}` }));

export const getCountry = (code: string): Country | undefined => {
  const wanted = code.toLowerCase();
  return countries.find(({ iso2 }) => iso2 === wanted);
};

export const getCountryName = ({ iso2, name }: Country, language: string): string =>
  getCountryNames(language)?.[iso2] ?? name;

/** A name as it is typed on any keyboard: "osterreich" for "Österreich". */
const simplify = (text: string): string =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replaceAll(/[\u0300-\u036F]/g, '');

/** The countries with the text in their dial code or name, in English too, in the order of their names. */
export function findCountries(text: string, language: string): readonly Country[] {
  const names = getCountryNames(language);
  const all = names ? Object.keys(names).map((code) => getCountry(code)!) : countries;
  // Keyboards put a blank after a word that they suggest.
  const wanted = simplify(text.trim());
  return all.filter((country) =>
    [country.dialCode, country.name, getCountryName(country, language)].some((one) => simplify(one).includes(wanted)),
  );
}
