import { joinNames } from './joinNames';

test.each([
  [[], ''],
  [[undefined], ''],
  [['Mia'], 'Mia'],
  [['Mia', undefined, 'Sam'], 'Mia & Sam'],
  [['Mia', 'Sam', 'Priya'], 'Mia, Sam & Priya'],
])('%j', (names, text) => expect(joinNames(names)).toBe(text));
