/*
 * Builds the sample recordings and two collections, of which the second is empty. Every recording
 * starts from a story entry: record turns it into a full MediaRecord, and the second argument lays
 * the details of playing on top. The first collection refers to recordings by the numbers that
 * idOf reads from the same story ids, so both sides stay in step. The exported functions use idOf,
 * a constant set further down, so they can be called only once this module has finished loading.
 */
import type { CollectionRecord, MediaRecord } from '../records';
import { file, photo } from './files';
import { recordings, teachers, together, type Recording } from './story/offers';
import { shapesOf } from './story/sections';

/**
 * Where an address comes from wave, the entry is passed twice: to record for the texts, and to
 * wave for the length. Both have to be the same entry, or the sound and the duration shown would
 * differ.
 */
const { salutation, scan, rain, circle, breath, story, hum, walk } = recordings;

/**
 * Spread into the first recording for address and type, and read once more for its download
 * address.
 */
const film = { url: file('breathing.mp4'), mime_type: 'video/mp4' };
/**
 * The length lies in the file itself, whereas wave writes the seconds into the address.
 */
const tones = { url: file('calm-tones.mp3'), mime_type: 'audio/mpeg' };
/** A sound as long as the recording says. */
const wave = (path: string, { duration = 60 * 60 }: Recording): string => file(`${path}.wav?seconds=${duration}`);

/** What the pages show. Each comes in another way, so that the player meets here whatever it can meet. */
export const media = (): MediaRecord[] => [
  record(salutation, { ...film, type: 'video', download_url: film.url, tags: ['Move'] }),
  record(scan, {
    url: wave('audio/scan', scan),
    mime_type: 'audio/wav',
    download_url: wave('audio/scan', scan),
    tags: ['Breathe', 'Sleep'],
  }),
  // The type of this recording has to be asked for, and stands behind another address.
  record(rain, { url: wave('redirect/audio/rain', rain), tags: ['Sleep'] }),
  record(circle, {
    url: wave('audio/circle', circle),
    mime_type: 'audio/wav',
    live_playback: true,
    message: 'You come in while it is running. Nobody turns round.',
  }),
  record(together, { url: wave('audio/together', together), mime_type: 'audio/wav', live_playback: true }),
  record(breath, {
    ...tones,
    download_url: tones.url,
    playback_progress: 42,
    show_details: true,
    details:
      '<p>Sit down, both feet on the floor. You need <b>one minute</b> and no candle.</p>' +
      '<ul><li>Breathe in and count to four.</li><li>Breathe out and count to six.</li>' +
      '<li>Do it five times. Then pick up the phone.</li></ul><p>Jonas counts along, so that you have nothing to do.</p>',
    tags: ['Breathe'],
  }),
  record(story, { url: wave('audio/story', story), mime_type: 'audio/wav', start_minimized: true }),
  record(hum, {
    url: wave('audio/hum', hum),
    mime_type: 'audio/wav',
    download_url: wave('missing/hum', hum),
    tags: ['Sleep'],
  }),
  record(walk, {
    url: wave('audio/walk', walk),
    mime_type: 'audio/wav',
    download_url: wave('slow/5/audio/walk', walk),
    tags: ['Move'],
  }),
];

/**
 * The first collection takes its list from recordings, so an entry added there joins it, but the
 * word "Eight" in the description is plain text. The entry called together is imported on its own
 * and is not drawn from that list.
 */
export const collections = (): CollectionRecord[] => [
  {
    id: 501,
    title: 'Morning practice',
    author: teachers.priya.name,
    author_image_url: photo(`person-${teachers.priya.portrait}`),
    description:
      '<p>Eight recordings, from the first yawn to the bus stop. Begin with the sun and stop wherever the day begins.</p>' +
      '<p>Priya has put them in this order for people who are not awake yet. Those who are may listen backwards.</p>',
    background_image_url: photo('sunrise-wide'),
    image_urls: shapesOf('sunrise'),
    media: Object.values(recordings).map(idOf),
  },
  {
    id: 502,
    title: 'Coming soon',
    author: teachers.sam.name,
    author_image_url: photo(`person-${teachers.sam.portrait}`),
    description: '<p>Sam is still tuning the gongs.</p>',
    background_image_url: photo('candles-wide'),
    image_urls: shapesOf('candles'),
    media: [],
  },
];

/**
 * Takes what stands between the first and the second hyphen: x-602 gives 602. An id without a
 * hyphen gives NaN.
 */
const idOf = ({ id }: Pick<Recording, 'id'>): number => Number(id.split('-')[1]);

/**
 * An entry without a teacher gets no author. One without a duration keeps it undefined here,
 * although wave then asks for 3600 seconds.
 */
function record({ id, scene, title, about, duration, by }: Recording, others: Partial<MediaRecord>): MediaRecord {
  // The spread of others comes last, so that a recording can replace any default above it.
  return {
    id: idOf({ id }),
    title,
    description: about,
    author: by?.name,
    duration,
    background_image_url: photo(`${scene}-wide`),
    background_image_resize_mode: 'cover',
    list_image_url: photo(`${scene}-square`),
    image_urls: shapesOf(scene),
    ...others,
  };
}
