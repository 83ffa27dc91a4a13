/*
 * Builds two pages for finding something: one with tabs, and one with wishes and popular offers.
 * Each tab holds whole sections of its own, made with the same helpers as on other pages. Offers
 * of different kinds can share a list, since the helpers read only what each `Offer` has.
 */
import type { TemplateItem, TemplateSection } from '#/App/Data/types';
import { programmes, recordings, treatments } from './offers';
import { cards, grid, offers, posters, rows, section, shortcut, text } from './sections';

const { salutation, scan, rain, circle, breath, story, hum, walk } = recordings;

/**
 * `Object.values(recordings)` makes the first tab follow `offers.ts`, while the other tabs name
 * their picks and need a change by hand. `rows`, `cards` and `posters` take offers and build the
 * items themselves; `grid` takes finished items, hence the call to `offers` there.
 */
export const sessions = (): TemplateSection[] => [
  section('sessions', 'tabs', {
    items: [
      // The first one opens, also from "See all" on other pages.
      tab(
        'All',
        section('find', 'search', { title: 'Find a session', placeholder: 'Sleep, ten minutes, Mia …' }),
        rows('recordings', 'For home', Object.values(recordings)),
      ),
      tab(
        'Move',
        cards('mornings', 'Morning practice', [salutation, walk, scan], {
          see_all_deep_link: 'screen=collection&element_id=501',
        }),
        rows('with-us', 'With one of us', [treatments.yoga, treatments.massage]),
      ),
      tab(
        'Breathe',
        grid('pauses', 'Sit down for a moment', offers('wide', [breath, scan, circle, programmes.breathing])),
      ),
      tab(
        'Sleep',
        posters('nights', 'Lights out', [story, hum, rain]),
        rows('weeks', 'When one night is not enough', [programmes.evenings, treatments.bath]),
      ),
    ],
  }),
];

/**
 * The shortcuts do not all lead to the same kind of page: the first opens a recording, the other
 * two open programmes.
 */
export const search = (): TemplateSection[] => [
  section('wishes', 'shortcuts', {
    type: 'card',
    items: [
      shortcut('rest', 'Rest', 'ocean', scan.link),
      shortcut('sleep', 'Sleep', 'night', programmes.evenings.link),
      shortcut('back', 'My back', 'dunes', programmes.back.link),
    ],
  }),
  rows('popular', 'What others look for', [treatments.massage, story, treatments.bath, salutation]),
  text('help', 'Not sure?', 'Write how you would like to feel. “Sleep” is a good beginning, and so is “tea”.'),
];

function tab(title: string, ...items: TemplateSection[]): TemplateItem {
  // The id comes from the title, so "Move" becomes `move`. Titles have to differ within one set of
  // tabs, and a renamed tab gets a new id.
  return { id: title.toLowerCase(), title, content: { items } };
}
