import countries from '#/Core/Assets/Images/countries.json';

const known = new Map<string, Record<string, string>>();

/** The browser's names of the countries by their two letters, in the order of the names. Absent for English. */
export function getCountryNames(language: string): Record<string, string> | undefined {
  const code = language.slice(0, 2);
  if (!code || code === 'en') return undefined;
  let names = known.get(code);
  if (!names) {
    const translator = new Intl.DisplayNames(code, { type: 'region' });
    const translated = countries.map(({ iso2 }) => [iso2, translator.of(iso2.toUpperCase())!] as const);
    const { compare } = new Intl.Collator(code);
    names = Object.fromEntries(translated.sort(([, a], [, b]) => compare(a, b)));
    known.set(code, names);
  }
  return names;
}
