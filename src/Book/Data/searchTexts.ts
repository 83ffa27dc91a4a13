type Described = Partial<Record<'id' | 'title' | 'description' | 'keywords', unknown>>;

/** The items whose texts hold the phrase. */
export function searchTexts<T extends Described>(items: T[], phrase = ''): T[] {
  const needle = phrase.toLowerCase();
  return items.filter(({ id, title, description, keywords }) =>
    JSON.stringify({ id, title, description, keywords }).toLowerCase().includes(needle),
  );
}
