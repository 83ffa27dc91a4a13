import type { TemplateItem, TemplateSection } from '#/App/Data/types';
import { text } from '../seed/story/sections';

const nothing = text(
  'nothing',
  'Nothing found',
  'Try another word: how you would like to feel, or whom you would like to see.',
);

/** Whatever fits the phrase on any of these pages, each thing once. */
export function searchPages(pages: readonly TemplateSection[][], phrase: string): TemplateSection[] {
  const sections = pages.flat().flatMap(unfold);
  const items = sections.flatMap(({ template, content }) => (template === 'shortcuts' ? [] : (content?.items ?? [])));
  // What leads nowhere is no answer.
  const found = new Map(
    items.filter((item) => item.deep_link && fits(item, phrase)).map((item) => [item.deep_link, asResult(item)]),
  );
  const content = { items: [...found.values()] };
  return found.size ? [{ id: 'found', template: 'two_column_small_cards_list', content }] : [nothing];
}

/** The page, of which the part with the search field keeps only this field and what fits. */
export function searchPage(sections: readonly TemplateSection[], phrase: string): TemplateSection[] {
  if (sections.some(({ template }) => template === 'search')) {
    const found = sections.flatMap((section) => narrow(section, phrase));
    return found.some(({ template }) => template !== 'search') ? found : [...found, nothing];
  }
  return sections.map((section) => {
    if (section.template !== 'tabs') return section;
    const items = section.content?.items?.map((tab) => ({
      ...tab,
      content: { items: searchPage(tab.content?.items ?? [], phrase) },
    }));
    return { ...section, content: { ...section.content, items } };
  });
}

function narrow(section: TemplateSection, phrase: string): TemplateSection[] {
  const { template, content } = section;
  if (template === 'search') return [section];
  if (!content?.items) return fits(content, phrase) ? [section] : [];
  const items = content.items.filter((item) => fits(item, phrase));
  return items.length ? [{ ...section, content: { ...content, items } }] : [];
}

/** The sections of tabs stand for the tabs. */
function unfold(section: TemplateSection): TemplateSection[] {
  if (section.template !== 'tabs') return [section];
  return (section.content?.items ?? []).flatMap((tab) => tab.content?.items ?? []).flatMap(unfold);
}

/** Any word that the customer can read there. */
function fits(value: unknown, phrase: string): boolean {
  if (typeof value !== 'object' || value === null) return false;
  return Object.entries(value).some(([name, entry]) =>
    ['text', 'title'].includes(name) ? String(entry).toLowerCase().includes(phrase) : fits(entry, phrase),
  );
}

/** Results have their words beside the picture, wherever they have them on their own page. */
function asResult(item: TemplateItem): TemplateItem {
  const { inner = [], after = [] } = item.content ?? {};
  return { ...item, content: { after: [...inner, ...after] } };
}
