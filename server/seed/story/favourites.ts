/*
 * Looks up the ids a customer has marked among the recordings and returns one section: small cards
 * in the order of the ids, or a cover with a button when nothing matches.
 */
import type { TemplateSection } from '#/App/Data/types';
import { recordings, together } from './offers';
import { cover, rows } from './sections';

const all = [...Object.values(recordings), together];

/** The page of what a customer has marked. */
export const favourites = (ids: readonly number[]): TemplateSection[] => {
  // An id of 606 finds `media-606`. An unknown id adds nothing, and an id given twice gives two
  // cards.
  const marked = ids.flatMap((id) => all.filter((offer) => offer.id === `media-${id}`));
  return marked.length
    ? [rows('favourites', 'Yours to keep', marked)]
    : [
        cover('lotus', 'No favourites yet', 'Tap the heart beside a recording that you like. You will find it here.', {
          title: 'Find recordings',
          deep_link: 'screen=collection&element_id=501',
        }),
      ];
};
