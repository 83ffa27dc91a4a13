/*
 * Builds the page about the studio and one page for each of the four teachers. The teachers' pages
 * share one pattern: a portrait, a short story, a cover whose button leads to something to do, and
 * rows of what goes with that person. Offers and links come from `offers.ts`, so a changed title,
 * price or link there shows here as well. None of the pages needs the clock.
 */
import type { TemplateSection } from '#/App/Data/types';
import { STUDIO_URL } from '../../address';
import { recordings, teachers, treatments } from './offers';
import { cover, faces, portrait, rows, section, shortcut, text } from './sections';

/**
 * `rain` is left out because it has no teacher and so belongs on nobody's page.
 */
const { salutation, scan, circle, breath, story, hum, walk } = recordings;

/**
 * `faces()` reads the team from `teachers`, so a new member appears here without a change, though
 * the title that counts four people would need one. The website shortcut takes a full address
 * where its neighbours take `screen=` links.
 */
export const about = (): TemplateSection[] => [
  cover('forest', 'The Glasshouse', 'Tomatoes until 2016, patience since.'),
  text(
    'story',
    'Four people and a kettle',
    'Mia found the old greenhouse by the canal and knocked. Priya brought the mats, Jonas the kettle, and Sam a gong that ' +
      'even the neighbours have come to like.',
  ),
  section('teachers', 'horizontal_circles_list', { title: 'Say hello', items: faces() }),
  section('more', 'shortcuts', {
    type: 'card_no_image',
    items: [
      shortcut('tour', 'Look around', 'leaves', treatments.tour.link),
      shortcut('terms', 'House rules', 'stones', 'screen=terms_and_conditions'),
      shortcut('website', 'Our website', 'sunrise', STUDIO_URL),
    ],
  }),
];

/**
 * The button names event 701 by hand, because `classes` needs a clock and offers no constant to
 * take the link from. If the number of that class changes in `offers.ts`, change it here too.
 */
export const priya = (): TemplateSection[] => [
  portrait(teachers.priya),
  text(
    'story',
    'Odd socks welcome',
    'Priya danced for eleven years, until her knees asked her to stop. What she teaches now suits stiff hips and four hours ' +
      'of sleep.',
  ),
  cover('sunrise', 'Yoga without pretzels', 'Priya is up before the ducks.', {
    title: 'Come to Morning flow',
    deep_link: 'screen=event&element_id=701',
  }),
  rows('with', 'With Priya', [salutation, treatments.yoga]),
];

/**
 * The rows are chosen by hand, not by the `by` of a recording: a treatment has no such field.
 * Giving a recording to another teacher in `offers.ts` changes its note, but does not move it to
 * another page.
 */
export const jonas = (): TemplateSection[] => [
  portrait(teachers.jonas),
  text(
    'story',
    'And now the weather',
    'Jonas read the night news on the radio, and people wrote that they fell asleep to it. He took that as a compliment ' +
      'and became a breathing teacher.',
  ),
  cover('lotus', 'A voice for late hours', 'Nobody has seen Jonas in a hurry.', {
    title: 'Listen to him',
    deep_link: story.link,
  }),
  rows('with', 'With Jonas', [breath, story, treatments.consultation]),
];

/**
 * The button and the first row are the same offer, so both open `screen=book&element_id=101`.
 */
export const mia = (): TemplateSection[] => [
  portrait(teachers.mia),
  text(
    'story',
    'Time to arrive',
    'Mia learned her craft in a hospital, always short of time. Here, ten minutes of every treatment are for lying down ' +
      'and for getting up again.',
  ),
  cover('stones', 'Warm hands', 'Mia has found the knot already.', {
    title: 'Book a massage',
    deep_link: treatments.massage.link,
  }),
  rows('with', 'With Mia', [treatments.massage, scan, walk]),
];

/**
 * The rows mix a treatment with recordings. That works because `rows` needs no more than an
 * `Offer`, and each one brings its own link, to `book` or to `media`.
 */
export const sam = (): TemplateSection[] => [
  portrait(teachers.sam),
  text(
    'story',
    'Low notes',
    'Sam tuned pianos before he came to us. You lie on the warm floor, and he plays so low that you feel it first and hear ' +
      'it later.',
  ),
  cover('candles', 'Listen with your back', 'Sam owns nineteen gongs and one spoon.', {
    title: 'Book a sound bath',
    deep_link: treatments.bath.link,
  }),
  rows('with', 'With Sam', [treatments.bath, circle, hum]),
];
