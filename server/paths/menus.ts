import type { TemplateSection } from '../../src/App/Data/types';
import { isRecord } from '../../src/Core/Frame/Helpers/isRecord';
import type { Call, Paths } from '../api/paths';

/** The studio's pages and what stands on them. */
export const menuPaths: Paths = {
  'GET menus': ({ studio }) => ({ data: studio.records.menu.filter(({ position }) => position !== 'hidden') }),
  'GET menus/:id': (call) => ({ data: findMenu(call) ?? null }),
  'GET menus/:id/content': (call) => ({ data: readPhrase(call) ? search(call) : sectionsOf(call) }),
};

function findMenu({ studio, id }: Call) {
  return studio.records.menu.find((menu) => String(menu.id) === id);
}

function sectionsOf({ studio, id }: Call): TemplateSection[] | null {
  return studio.records.content.find((content) => String(content.id) === id)?.sections ?? null;
}

function readPhrase({ params: { query } }: Call): string {
  const phrase = isRecord(query) && isRecord(query.filter) ? query.filter.phrase : undefined;
  return typeof phrase === 'string' ? phrase.trim().toLowerCase() : '';
}

/** The search page looks through the whole studio. Any other page through itself, and keeps its field. */
function search(call: Call): TemplateSection[] {
  const isEverywhere = findMenu(call)?.type === 'search';
  const others = call.studio.records.content.filter(({ id }) => String(id) !== call.id);
  const sections = isEverywhere ? others.flatMap((content) => content.sections) : (sectionsOf(call) ?? []);
  const phrase = readPhrase(call);
  return sections.filter(({ template, content }) => {
    if (template === 'search') return !isEverywhere;
    return `${content?.title ?? ''} ${content?.text ?? ''}`.toLowerCase().includes(phrase);
  });
}
