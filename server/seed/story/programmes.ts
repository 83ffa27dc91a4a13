/*
 * Builds the contents of three programmes: a page of advice with an embedded web page, and two
 * plans that give one recording to each day. `days` numbers a list by its order and `grid` lays
 * out the result.
 */
import type { TemplateSection } from '#/App/Data/types';
import { STUDIO_URL } from '../../address';
import { recordings, treatments } from './offers';
import { cover, days, grid, rows, section, text } from './sections';

const { scan, rain, circle, breath, story, hum, walk } = recordings;

export const breathingBasics = (): TemplateSection[] => [
  text(
    'why',
    'Breathe out longer than in',
    'Count to four while you breathe in and to six while you breathe out. Five rounds are enough to feel it.',
  ),
  section('exercise', 'web_view', { page_url: `${STUDIO_URL}/pages/welcome` }),
];

/**
 * The place in the list decides the day: `scan` becomes "Evening 1" and `story` "Evening 7". The
 * button opens the first evening, so change its link when another recording moves to the front.
 */
export const calmEvenings = (): TemplateSection[] => [
  cover('ocean', 'Good night, phone', 'One small thing before bed, for a week.', {
    title: 'Begin tonight',
    deep_link: scan.link,
  }),
  grid('week', 'Your week', days('Evening', [scan, breath, rain, walk, hum, circle, story])),
];

/**
 * The button promises day 1, so its link has to stay that of the first recording in the list, now
 * `breath`.
 */
export const kinderBack = (): TemplateSection[] => [
  cover('dunes', 'A few minutes a day', 'For everyone who reads this bent over a phone.', {
    title: 'Start with day 1',
    deep_link: breath.link,
  }),
  grid('days', 'Three days, then again', days('Day', [breath, walk, scan])),
  rows('hands', 'If it still pulls', [treatments.massage, treatments.consultation]),
];
