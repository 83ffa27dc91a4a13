import data from '#/Core/Assets/Images/countries.json';

export interface Country {
  /** Spelled for a plain keyboard, since the list is searched by it. */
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
