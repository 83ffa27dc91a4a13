import translations from '#/Core/Assets/Images/countryNames.json';

/**
 * By the countries' letters, in the order of the names. Absent for English, and for languages that have none here: phones
 * can't translate them.
 */
export const getCountryNames = (language: string): Record<string, string> | undefined =>
  (translations as Record<string, Record<string, string>>)[language.slice(0, 2)];
