import type { Clock } from '../clock';
import type { EventRecord } from '../records';
import { photo } from './files';
import { classes, teachers, together } from './story/offers';
import { shapesOf } from './story/sections';

const MINUTE = 60;

type Details = Omit<EventRecord, 'id' | 'title' | 'starts_at' | 'customers'> & { customers?: number[] };

/** The classes that the pages show, by their id there. */
const details: Record<string, Details> = {
  'event-701': {
    author: teachers.priya.name,
    duration: 60 * MINUTE,
    places: 14,
    others: 11,
    description:
      'Slow rounds until the shoulders believe that it is morning. <b>No experience needed</b>, odd socks welcome.<br><br>' +
      'Mats, blocks and ginger tea are here. Come ten minutes early and choose your place at the glass.',
  },
  'event-702': {
    author: teachers.jonas.name,
    duration: 75 * MINUTE,
    places: 12,
    others: 7,
    // Anna
    customers: [1],
    description: 'Five poses in an hour, each with two cushions. Jonas reads something in between, never the news.',
  },
  'event-703': {
    author: teachers.sam.name,
    duration: 10 * MINUTE,
    places: 200,
    others: 38,
    description: 'Sit down wherever you are. Sam strikes the bowl once at the beginning and once at the end.',
    cta_button: {
      title: 'Join',
      subtitle: 'With sound, please.',
      action: { type: 'join', deep_link: together.link },
    },
  },
  'event-704': {
    author: teachers.sam.name,
    duration: 90 * MINUTE,
    places: 20,
    others: 20,
    description: 'An hour and a half of gongs under the glass roof. If it rains, it gets even better.',
  },
};

export const events = (clock: Clock): EventRecord[] =>
  classes(clock).map(({ id, scene, title }) => ({
    id: Number(id.split('-')[1]),
    title,
    // Read anew each time: it always lies ahead.
    get starts_at() {
      return classes(clock).find((offer) => offer.id === id)!.starts!;
    },
    background_image_url: photo(`${scene}-wide`),
    image_urls: shapesOf(scene),
    customers: [],
    ...details[id]!,
  }));
