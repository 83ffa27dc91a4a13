import type { TemplateSection } from '../../../src/App/Data/types';
import { STUDIO_URL } from '../../address';
import { recordings, treatments } from './offers';
import { cover, faces, rows, section, shortcut, text } from './sections';

const { salutation, scan, circle, breath, story, hum, walk } = recordings;

export const about = (): TemplateSection[] => [
  cover('forest', 'The Glasshouse', 'It once grew tomatoes. Since 2016 it grows patience.'),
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

export const priya = (): TemplateSection[] => [
  cover('sunrise', 'Priya Nair', 'Up before the ducks.', {
    title: 'Come to Morning flow',
    deep_link: 'screen=event&element_id=701',
  }),
  text(
    'story',
    'Yoga without the pretzels',
    'Priya danced for eleven years and stopped when her knees asked her to. What she teaches now works with stiff hips, ' +
      'odd socks and four hours of sleep.',
  ),
  rows('with', 'With Priya', [salutation, treatments.yoga]),
];

export const jonas = (): TemplateSection[] => [
  cover('lotus', 'Jonas Weber', 'Has never been seen in a hurry.', { title: 'Listen to him', deep_link: story.link }),
  text(
    'story',
    'A voice for late hours',
    'Jonas read the night news on the radio until he noticed that people fell asleep to it. He took that as a compliment ' +
      'and trained as a breathing teacher.',
  ),
  rows('with', 'With Jonas', [breath, story, treatments.consultation]),
];

export const mia = (): TemplateSection[] => [
  cover('stones', 'Mia Hart', 'Finds the knot before you have sat down.', {
    title: 'Book a massage',
    deep_link: treatments.massage.link,
  }),
  text(
    'story',
    'Warm hands, few words',
    'Mia learned her craft in a hospital, where there was never enough time. Here she takes it: ten minutes of every ' +
      'treatment are for arriving and for getting up again.',
  ),
  rows('with', 'With Mia', [treatments.massage, scan, walk]),
];

export const sam = (): TemplateSection[] => [
  cover('candles', 'Sam Osei', 'Owns nineteen gongs and one spoon.', {
    title: 'Book a sound bath',
    deep_link: treatments.bath.link,
  }),
  text(
    'story',
    'Listen with your back',
    'Sam tuned pianos before he came to us. Lie down on the warm floor, and he plays so low that you feel it first and ' +
      'hear it later.',
  ),
  rows('with', 'With Sam', [treatments.bath, circle, hum]),
];
