import type { MenuOption, TemplateSection } from '#/App/Data/types';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { type Call, type Paths, readsGerman } from '../api/paths';
import { withGermanTitle } from '../seed/germanTitles';
import { searchPage, searchPages } from './search';

/** The studio's pages and what stands on them. */
export const menuPaths: Paths = {
  'GET menus': (call) => ({ data: menusFor(call).filter(({ position }) => position !== 'hidden') }),
  'GET menus/:id': (call) => ({ data: findMenu(call) ?? null }),
  'GET menus/:id/content': (call) => ({ data: readPhrase(call) ? search(call) : sectionsOf(call) }),
};

function menusFor(call: Call): MenuOption[] {
  const { menu: menus } = call.studio.records;
  return readsGerman(call) ? menus.map(withGermanTitle) : menus;
}

function findMenu(call: Call): MenuOption | undefined {
  return menusFor(call).find((menu) => String(menu.id) === call.id);
}

function sectionsOf({ studio, id }: Call): TemplateSection[] | null {
  return studio.records.content.find((content) => String(content.id) === id)?.sections ?? null;
}

function readPhrase({ params: { query } }: Call): string {
  const phrase = isRecord(query) && isRecord(query.filter) ? query.filter.phrase : undefined;
  return typeof phrase === 'string' ? phrase.trim().toLowerCase() : '';
}

/** The search page looks through the whole studio, any other page through itself. */
function search(call: Call): TemplateSection[] {
  const { studio, id } = call;
  const phrase = readPhrase(call);
  if (findMenu(call)?.type !== 'search') return searchPage(sectionsOf(call) ?? [], phrase);
  const others = studio.records.content.filter((content) => String(content.id) !== id);
  return searchPages(
    others.map(({ sections }) => sections),
    phrase,
  );
}
