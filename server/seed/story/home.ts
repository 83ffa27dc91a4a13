/*
 * Puts together the sections of one page, from a live session at the top to the words about a
 * visit at the end. The offers come from `offers.ts`, the helpers of `sections.ts` turn them into
 * cards, rows and posters, and the clock supplies whatever depends on the time. The order of the
 * array is the order of the sections.
 */
import type { TemplateSection } from '#/App/Data/types';
import type { Clock } from '../../clock';
import { photo } from '../files';
import { classes, programmes, recordings, treatments } from './offers';
import { cards, faces, posters, rows, section, shortcut, text } from './sections';
import { nextHalfHour } from './times';

/**
 * The query is already percent-encoded, with %27 for the apostrophe and %20 for a space. Among the
 * shortcuts below it is the one full web address; the others are `screen=` links.
 */
const MAP = 'https://www.openstreetmap.org/search?query=King%27s%20Cross%20London';

/**
 * Times are worked out on each call, so a result that is kept for long shows sessions that have
 * already begun. Event 703 in the first button is also one of `classes`, and both take their start
 * from `nextHalfHour`; change the id or the rhythm in both places.
 */
export const home = (clock: Clock): TemplateSection[] => [
  section('group-session', 'choralis', {
    title: 'Breathe with us',
    subtitle: 'Group meditation: ten quiet minutes, live from the studio, every half hour.',
    image_url: photo('membership-wide'),
    button: { title: 'Take a seat', deep_link: 'screen=event&element_id=703' },
    next_session_start: nextHalfHour(clock),
  }),
  section('shortcuts', 'shortcuts', {
    type: 'chips',
    rows: 3,
    overflow: 'expand',
    items: [
      shortcut('sleep', 'Sleep', 'night', programmes.evenings.link),
      shortcut('massage', 'Massage', 'stones', treatments.massage.link),
      shortcut('consultation', 'First visit', 'lotus', treatments.consultation.link),
      shortcut('yoga', 'Yoga', 'yoga', 'screen=sessions'),
      shortcut('mornings', 'Mornings', 'sunrise', 'screen=collection&element_id=501'),
      shortcut('breathing', 'Breathe', 'leaves', programmes.breathing.link),
      shortcut('map', 'Map', 'forest', MAP),
    ],
  }),
  cards('recordings', 'For home', [recordings.salutation, recordings.rain, recordings.walk, recordings.breath], {
    see_all_deep_link: 'screen=sessions',
  }),
  cards('classes', 'This week at the canal', classes(clock)),
  section('teachers', 'horizontal_circles_list', { title: 'Who looks after you', items: faces() }),
  rows('treatments', 'An hour for yourself', Object.values(treatments)),
  posters('programmes', 'A little every day', [programmes.evenings, programmes.back, programmes.breathing]),
  text(
    'visit',
    'Come by',
    'The Glasshouse, 2 Canal Reach, London N1. Somebody is at the desk Monday to Saturday from 09:00 to 18:00. The bell ' +
      'is the small brass one on the left.',
  ),
];
