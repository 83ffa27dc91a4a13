/*
 * Holds the offers that the pages share, and the small builders that give each kind its id, note
 * and link. Recordings, treatments and programmes are built once, when the module loads, while
 * `classes` is a function because its start times depend on the clock. The builders are function
 * declarations, which are hoisted, so the constants above them can call them; `teachers` is a
 * constant and has to stand before the recordings that read it. Pages pick offers from here and
 * hand them to the helpers in `sections.ts`.
 */
import type { Clock } from '../../clock';
import { next, nextHalfHour } from './times';

/** The drawings in `files/`, each in three proportions. */
export type Scene =
  | 'candles'
  | 'dunes'
  | 'forest'
  | 'leaves'
  | 'lotus'
  | 'membership'
  | 'night'
  | 'ocean'
  | 'stones'
  | 'sunrise'
  | 'yoga';

/** What the studio has for its customers. Most of it stands on several pages. */
export interface Offer {
  /**
   * The kind and the number together, such as `media-601` or `service-101`. Favourites are matched
   * against this whole string.
   */
  id: string;
  /**
   * Without a proportion: `sections.ts` appends `-wide`, `-square` or `-tall` to find the picture.
   */
  scene: Scene;
  title: string;
  about: string;
  /** How long it takes and who is with you, or the price. */
  note: string;
  /**
   * Holds the bare number, as in `screen=media&element_id=601`, not the prefixed id.
   */
  link: string;
  /** When it begins. The note has "[$starts]" in its place. */
  starts?: number;
}

/** What is heard or seen at home. */
export interface Recording extends Offer {
  /** In seconds. What is live has none. */
  duration?: number;
  /**
   * Left out where nobody leads the recording; the note then shows the length alone.
   */
  by?: Teacher;
}

/**
 * The two numbers are independent: `id` goes into the `menu` link and `portrait` into the name of
 * the picture file, so 21 goes with `person-1`.
 */
export interface Teacher {
  /** Of the page about them. */
  id: number;
  /** The number of their picture. */
  portrait: number;
  name: string;
  role: string;
}

/**
 * `satisfies` checks each entry against `Teacher` but keeps the exact keys, so a misspelt
 * `teachers.…` fails to compile. `faces` shows them in the order written here.
 */
export const teachers = {
  priya: { id: 21, portrait: 1, name: 'Priya Nair', role: 'Yoga' },
  jonas: { id: 22, portrait: 2, name: 'Jonas Weber', role: 'Breathing' },
  mia: { id: 23, portrait: 3, name: 'Mia Hart', role: 'Massage' },
  sam: { id: 24, portrait: 4, name: 'Sam Osei', role: 'Sound' },
} satisfies Record<string, Teacher>;

/**
 * Pages that use `Object.values` show these in the order written here. `together` stands apart, so
 * such lists leave it out, and `favourites.ts` adds it by hand.
 */
export const recordings = {
  salutation: recording(601, 'yoga', 'Sun salutation', 'One slow round before breakfast.', 32, teachers.priya),
  scan: recording(602, 'stones', 'Body scan', 'From head to toe, and no further.', 5 * 60, teachers.mia),
  rain: recording(603, 'leaves', 'Rain on leaves', 'No words, only the garden.', 60 * 60),
  circle: recording(604, 'candles', 'Evening circle', 'Together, wherever you are.', undefined, teachers.sam),
  breath: recording(605, 'lotus', 'Breath basics', 'For the minute before a hard call.', 60, teachers.jonas),
  story: recording(
    606,
    'night',
    'Sleep story',
    'A walk along the canal. Nobody has heard the end.',
    25 * 60,
    teachers.jonas,
  ),
  hum: recording(607, 'ocean', 'Night hum', 'One deep note, like a ship asleep.', 45 * 60, teachers.sam),
  walk: recording(608, 'forest', 'Long walk', 'Ten minutes are long without a phone.', 10 * 60, teachers.mia),
};

/** What plays in the class of the same name. */
export const together = recording(
  609,
  'membership',
  'Group meditation',
  'Ten minutes of quiet, here and at home.',
  undefined,
  teachers.sam,
);

/**
 * The home page lists all of these in this order, so a new entry appears there without further
 * work.
 */
export const treatments = {
  massage: treatment(
    101,
    'stones',
    'Deep tissue massage',
    'Firm hands for a back that sits all day.',
    'From £60, members £48',
  ),
  yoga: treatment(
    102,
    'yoga',
    'Yoga at your home',
    'We bring the mats, you move the sofa.',
    '£50 an hour, members £40',
  ),
  consultation: treatment(103, 'lotus', 'First consultation', 'Half an hour: what does you good?', '£25, members £20'),
  tour: treatment(104, 'leaves', 'Open house tour', 'Smell the cedar, stay for tea.', 'Free'),
  bath: treatment(105, 'candles', 'Sound bath', 'Gongs, bowls and nothing to do.', '£18, members £12'),
};

/** The soonest first. */
export const classes = (clock: Clock): Offer[] =>
  [
    group(
      701,
      'sunrise',
      'Morning flow',
      'Wake up slowly with Priya. Tea afterwards.',
      next(clock, '07:30', 1, 2, 3, 4, 5),
    ),
    group(702, 'candles', 'Evening yin', 'Long, low poses with Jonas, by candlelight.', next(clock, '19:00', 4)),
    group(703, together.scene, together.title, together.about, nextHalfHour(clock)),
    group(704, 'night', 'Full moon circle', 'Sound and blankets under the glass roof.', next(clock, '20:30', 6)),
  ].toSorted((a, b) => a.starts - b.starts);

/** Pages that no menu shows, under the ids of `menus.ts`. */
export const programmes = {
  breathing: programme(20, 'forest', 'Breathing basics', 'Five minutes and a chair are enough.', 'To begin with'),
  evenings: programme(30, 'ocean', 'Seven calm evenings', 'One small thing before bed.', 'For better sleep'),
  back: programme(31, 'dunes', 'A kinder back', 'A few minutes a day for those who sit.', 'For desk days'),
};

/**
 * The number serves for both the id and the link, so it has to be unique among the recordings,
 * `together` included.
 */
function recording(
  id: number,
  scene: Scene,
  title: string,
  about: string,
  duration: number | undefined,
  by?: Teacher,
): Recording {
  // 32 gives "32 sec", 60 gives "1 min" and 25 * 60 gives "25 min". Nothing is rounded: 90 would
  // read "1.5 min". Both undefined and 0 count as live.
  const length = duration ? (duration < 60 ? `${duration} sec` : `${duration / 60} min`) : 'Live';
  // Keeps only the first name, up to the first space, so that the note stays short.
  const note = by ? `${length} · ${by.name.split(' ')[0]}` : length;
  return { id: `media-${id}`, scene, title, about, note, link: `screen=media&element_id=${id}`, duration, by };
}

/**
 * The id says `service` but the link opens `book`, both with the same number.
 */
function treatment(id: number, scene: Scene, title: string, about: string, note: string): Offer {
  return { id: `service-${id}`, scene, title, about, note, link: `screen=book&element_id=${id}` };
}

function programme(id: number, scene: Scene, title: string, about: string, note: string): Offer {
  return { id: `menu-${id}`, scene, title, about, note, link: `screen=menu&element_id=${id}` };
}

/**
 * The return type is left to be inferred, which keeps `starts` a plain number. As an `Offer` it
 * would be optional, and the subtraction that sorts `classes` would not pass strict checks.
 */
function group(id: number, scene: Scene, title: string, about: string, starts: number) {
  const link = `screen=event&element_id=${id}`;
  // The note keeps its marker, and `item` in `sections.ts` sends `starts` along as the
  // placeholder's value.
  return { id: `event-${id}`, scene, title, about, note: '[$starts]', link, starts };
}
