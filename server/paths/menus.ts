import type { MenuOption, TemplateSection } from '#/App/Data/types';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { inLanguageOf } from '../api/language';
import type { Call, Paths } from '../api/paths';
import { favourites } from '../seed/story/favourites';
import { searchPage, searchPages } from './search';

/** The studio's pages and what stands on them. */
export const menuPaths: Paths = {
  'GET menus': ({ studio }) => ({ data: studio.records.menu.filter(({ position }) => position !== 'hidden') }),
  'GET menus/:id': (call) => ({ data: findMenu(call) ?? null }),
  'GET menus/:id/content': (call) => ({ data: readPhrase(call) ? search(call) : sectionsOf(call) }),
};

function findMenu({ studio, id }: Call): MenuOption | undefined {
  return studio.records.menu.find((menu) => isSameId(menu.id, id));
}

function sectionsOf(call: Call): TemplateSection[] | null {
  const { studio, id, user } = call;
  if (findMenu(call)?.type === 'favourites') return favourites(user?.favourites ?? []);
  return studio.records.content.find((content) => isSameId(content.id, id))?.sections ?? null;
}

function readPhrase({ params: { query } }: Call): string {
  const phrase = isRecord(query) && isRecord(query.filter) ? query.filter.phrase : undefined;
  return typeof phrase === 'string' ? phrase.trim().toLowerCase() : '';
}

/** The search page looks through the whole studio, any other page through itself: in the words that the customer reads. */
function search(call: Call): TemplateSection[] {
  const { studio, id } = call;
  const phrase = readPhrase(call);
  if (findMenu(call)?.type !== 'search') return searchPage(inLanguageOf(call, sectionsOf(call)) ?? [], phrase);
  const others = studio.records.content.filter((content) => !isSameId(content.id, id));
  return searchPages(
    inLanguageOf(call, others).map(({ sections }) => sections),
    phrase,
  );
}
