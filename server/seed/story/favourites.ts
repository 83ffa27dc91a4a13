import type { TemplateSection } from '#/App/Data/types';
import { recordings } from './offers';
import { rows, text } from './sections';

/** The page of what a customer has marked. */
export const favourites = (ids: readonly number[]): TemplateSection[] => {
  const marked = ids.flatMap((id) => Object.values(recordings).filter((offer) => offer.id === `media-${id}`));
  return marked.length
    ? [rows('favourites', 'Yours to keep', marked)]
    : [text('none', 'No favourites yet', 'Tap the heart beside a recording that you like. You will find it here.')];
};
