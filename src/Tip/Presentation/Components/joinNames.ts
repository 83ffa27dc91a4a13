/** "A", "A & B", "A, B & C". */
export function joinNames(names: ReadonlyArray<string | undefined>): string {
  const known = names.filter(Boolean);
  const last = known.pop() ?? '';
  return known.length ? `${known.join(', ')} & ${last}` : last;
}
