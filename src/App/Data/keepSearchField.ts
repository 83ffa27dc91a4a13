import type { TemplateItem, TemplateSection } from './types';

const isSearchedTab = ({ content }: TemplateItem): boolean => !!content?.items?.some(hasField);

const hasField = ({ template, content }: TemplateSection): boolean =>
  template === 'search' || !!content?.items?.some(isSearchedTab);

/**
 * The page after a search. Results that come without a field stand below the one that they were searched with, on the page
 * or in its tab: without it nobody could end the search.
 */
export function keepSearchField(page: readonly TemplateSection[], found: TemplateSection[]): TemplateSection[] {
  const place = page.findIndex(hasField);
  if (place < 0 || found.some(hasField)) return found;
  const { template, content } = page[place]!;
  if (template === 'search') return [...page.slice(0, place + 1), ...found];
  const items = content!.items!.map((tab) =>
    isSearchedTab(tab) ? { ...tab, content: { items: keepSearchField(tab.content!.items!, found) } } : tab,
  );
  return page.map((section, at) => (at === place ? { ...section, content: { ...content, items } } : section));
}
