import { countries } from './countries';
import { getCountryNames as getPackagedNames } from './countryNames';
import { getCountryNames } from './countryNames.web';

test.each([
  ['phones', getPackagedNames],
  ['browsers', getCountryNames],
])('on %s all countries are listed by their names in the language', (_, getNames) => {
  const codes = Object.keys(getNames('de')!);
  expect(codes).toHaveLength(countries.length);
  // Lettland, Österreich, Zypern: an umlaut is no letter of its own.
  expect(codes.filter((code) => ['at', 'cy', 'lv'].includes(code))).toEqual(['lv', 'at', 'cy']);
  expect([getNames('en'), getNames('')]).toEqual([undefined, undefined]);
});
