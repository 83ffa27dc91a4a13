import { formatAddress } from './users';

/** What the search by postcode knows. */
export const addresses = [
  ['E1 6AN', '14 Lamb Street', 'Flat 3'],
  ['E1 6AN', '16 Lamb Street', ''],
  ['N1 9GU', 'The Glasshouse, 2 Canal Reach', ''],
  ['SE1 7PB', '90 Tanner Street', ''],
  ['SW1A 1AA', '1 The Mall', 'Gatehouse'],
  ['W1D 3QF', '45 Frith Street', 'Flat 8'],
].map(([postcode, address_line_one, address_line_two], index) => {
  const lines = { postcode: postcode!, address_line_one: address_line_one!, address_line_two: address_line_two! };
  return { id: index + 1, ...lines, address_formatted: formatAddress(lines) };
});
