/*
 * Builds the services that can be booked, each with a tree of questions. A service holds groups, a
 * group holds options, and an option may hold further options, all of them ChoiceRecords. The
 * small helpers below fill in the usual fields and let the details given replace them. Many of
 * them are constants, so services can be called only after the module has loaded. Ids are written
 * by hand, mostly as the id of the group with one more digit, and some are referred to: group 1032
 * follows option 10312, so the two numbers have to change together.
 */
import type { BookingPosition } from '#/Book/types';
import type { TipAmount } from '#/Tip/types';
import { PHONE } from '../address';
import { formatPrice } from '../booking/money';
import { MONTHLY_FEE } from '../booking/price';
import type { ChoiceRecord, ServiceRecord, Terms } from '../records';
import { file, photo } from './files';
import { teachers, treatments, type Offer, type Teacher } from './story/offers';
import { shapesOf } from './story/sections';

/**
 * Leaves out choice_items, because group and option take the nested items as an argument of their
 * own. All other fields are open, even id and type, and whatever is given here wins over the
 * defaults of the helpers.
 */
type Details = Partial<Omit<ChoiceRecord, 'choice_items'>>;

/**
 * Used for the group and for its first option, which shows the question where the group cannot.
 * One constant keeps the two alike.
 */
const PLACE = 'Where would you like to be?';

/** What can be booked, with all that the customer is asked. Between them, they ask in each way that there is. */
export const services = (): ServiceRecord[] => [
  service(treatments.massage, { price: 6000, member_price: 4800, minutes: 60 }, ['back', 'neck', 'pain', 'relax'], {
    infos: [
      info(1, 'Good to know', 'Come ten minutes early: there is tea.', 'Towels and oil are here.'),
      info(
        2,
        'If something comes up',
        'Until 24 hours before it begins you can move or cancel a booking free of charge.',
        `Call us on ${PHONE}, and it is done in a minute.`,
      ),
    ],
    choices: [
      group(1011, 'default', ['configurator'], { title: 'How long shall it be?' }, [
        option(10111, 'radio', '60 minutes', { value: 1, terms: { price: 6000, member_price: 4800, minutes: 60 } }, [
          option(10112, 'radio', 'Back and neck', { value: 1 }),
          option(10113, 'radio', 'From head to toe'),
        ]),
        option(10114, 'radio', '90 minutes', { terms: { price: 8500, member_price: 6800, minutes: 90 } }, [
          option(10115, 'radio', 'Back and legs', { value: 1 }),
          option(10116, 'radio', 'From head to toe, and slowly'),
        ]),
      ]),
      group(1012, 'pick_unit', ['before_availability'], { title: 'Who shall look after you?' }, [
        professional(10121, 1, teachers.mia, 'Female', 4.9),
        professional(10122, 2, teachers.jonas, 'Male', 4.8),
        professional(10123, 3, teachers.priya, 'Female', 4.7),
      ]),
      timeslot(1013),
      group(1014, 'cross_sell', ['after_availability'], { title: 'Something extra?' }, [
        extra(
          10141,
          'stones',
          'Hot stones',
          'Warm from the first minute.',
          { price: 1200, member_price: 1000 },
          'Basalt from the river, heated to <b>50 °C</b>. Not for you if you have a fever.',
        ),
        extra(
          10142,
          'leaves',
          'Cedar oil',
          'Smells like a walk after rain.',
          { price: 600, member_price: 500 },
          'Cold-pressed, without nuts.',
        ),
        extra(10143, 'candles', 'Candlelight', 'We forget about the lamps.'),
      ]),
      group(1015, 'default', ['before_summary'], { title: 'Anything that we should know?' }, [
        option(10151, 'text_field', 'Where does it hurt?', {
          customize: { obfTextAreaPlaceholder: 'Left shoulder, mostly on Mondays' },
        }),
        option(10152, 'attachment', 'Pictures'),
      ]),
      closing(1016, 'Silence, please: I would rather not talk.', [
        { id: 1, name: teachers.mia.name, image_url: photo('person-3') },
        { id: 2, name: teachers.jonas.name, image_url: photo('person-2') },
        { id: 3, name: teachers.priya.name, image_url: photo('person-1') },
      ]),
    ],
  }),
  service(treatments.yoga, { price: 5000, member_price: 4000, minutes: 60 }, ['yoga', 'home', 'group', 'move'], {
    choices: [
      group(1021, 'default', ['init', 'on_summary'], { title: 'Where shall we come?' }, [
        // The summary tells the address itself.
        option(10211, 'address', 'Your postcode', { required: true, is_in_summary: false }),
      ]),
      group(1022, 'default', ['configurator'], { title: 'How many are you, and for how long?' }, [
        option(10221, 'stepper', 'People', { summary_title: 'on the mat', value: 1, min_value: 1, max_value: 6 }),
        option(10222, 'hours', 'Hours', {
          value: 1,
          min_value: 1,
          max_value: 3,
          terms: { price: 5000, member_price: 4000, minutes: 60 },
        }),
      ]),
      timeslot(1023),
      closing(1024, 'Please bring mats for all of us.', [
        { id: 3, name: teachers.priya.name, image_url: photo('person-1') },
      ]),
    ],
  }),
  service(treatments.consultation, { price: 2500, member_price: 2000, minutes: 30 }, ['first', 'advice', 'health'], {
    choices: [
      group(1031, 'default', ['configurator'], { title: 'Any injuries?', submit: 'on_completion' }, [
        option(10311, 'radio', 'None', { value: 1 }),
        option(10312, 'radio', 'Yes, or I am not sure'),
      ]),
      group(1032, 'default', ['configurator'], { title: 'Tell us about it', terms: { follows: 10312 } }, [
        option(10321, 'text_field', 'What happened, and when?'),
      ]),
      group(1033, 'authorization', ['configurator'], { title: 'Do we know each other?', required: false }, [
        // Most come for the first time.
        option(10331, 'default', 'Sign up', { payload: { type: 'sign_up' } }),
        option(10332, 'default', 'Sign in', { payload: { type: 'sign_in' } }),
      ]),
      group(1034, 'default', ['configurator'], { title: 'A few words about you' }, [
        option(10341, 'input', 'What do you do all day?', { customize: { placeholder: 'I sit' } }),
        option(10342, 'check', 'I have done yoga before'),
        option(10343, 'select', 'I sleep badly'),
        option(10344, 'select', 'I am often tense'),
      ]),
      group(
        1035,
        'multiselect',
        ['before_availability'],
        { title: 'Tea while we talk?', description: 'Bring somebody along, there is enough.' },
        [
          option(10351, 'stepper', 'Ginger tea', { min_value: 0, max_value: 2 }),
          option(10352, 'stepper', 'Mint tea', { min_value: 0, max_value: 2 }),
          option(10353, 'stepper', 'Hot water', { min_value: 0, max_value: 2 }),
        ],
      ),
      group(1036, 'availability', ['on_availability'], { title: 'When?' }, [timeslot(10361)]),
    ],
  }),
  service(treatments.tour, { price: 0, minutes: 60 }, ['visit', 'look', 'free'], {
    // As its JSON text, which is the other way for it to come.
    customize: { service_layout_config: JSON.stringify({ disable_thank_you: true, skip_summary_step: true }) },
    choices: [timeslot(1041)],
  }),
  service(
    treatments.bath,
    { price: 1800, member_price: 1200, minutes: 60, members_hour: true },
    ['sound', 'gong', 'sleep', 'relax'],
    {
      choices: [
        group(1051, 'image', ['configurator'], { title: PLACE, image_url: photo('candles-wide') }, [
          // Pictures show no title.
          option(10510, 'default', PLACE),
          option(10511, 'radio', 'On a mat', { value: 1 }),
          option(10512, 'radio', 'In a chair'),
        ]),
        group(
          1052,
          'video',
          ['configurator'],
          {
            title: 'How it begins',
            description: 'Breathe along.',
            value: file('breathing.mp4'),
            max_value: 32,
            image_url: photo('lotus-wide'),
          },
          [option(10521, 'checkbox', 'I would like to learn this first')],
        ),
        group(
          1053,
          'audio',
          ['configurator'],
          {
            title: 'How it sounds',
            description: 'Best with headphones.',
            value: file('calm-tones.mp3'),
            max_value: 60,
            image_url: photo('ocean-wide'),
          },
          [
            option(10531, 'checkbox', 'Loud sounds bother me'),
            tips(10532, [{ id: 4, name: teachers.sam.name, image_url: photo('person-4') }]),
          ],
        ),
        timeslot(1054),
      ],
    },
  ),
  {
    id: 900,
    title: 'Lumet Club',
    description: 'The price for members on everything, and the last sound bath of the day for yourselves.',
    visible: false,
    thumbnail_image_url: photo('membership-wide'),
    terms: { thanks: 'Welcome to the club.' },
    choices: [
      group(9011, 'default', ['before_summary'], { title: 'Your plan' }, [
        option(90111, 'radio', 'One month', {
          value: 1,
          description: 'Then you decide anew.',
          terms: { price: MONTHLY_FEE, months: 1 },
        }),
        option(90112, 'radio', 'One year', {
          description: 'Two months are free.',
          terms: { price: 29_000, months: 12 },
        }),
      ]),
    ],
  },
];

/**
 * Joins what the story tells of an offer with what is needed to book it. The id is whatever
 * follows the last equals sign of the link, so a link that ends in element_id=704 gives 704, and
 * one that ends in letters gives NaN. The choices are required by the type, while other fields may
 * be left out. The club, number 900, does not come through here: it is written out whole, hidden
 * and without a phone number.
 */
function service(
  { link, title, about, scene }: Offer,
  terms: ServiceRecord['terms'],
  keywords: string[],
  others: Partial<ServiceRecord> & Pick<ServiceRecord, 'choices'>,
): ServiceRecord {
  // Looked up once, since the square picture serves twice and the wide one once.
  const pictures = shapesOf(scene);
  // The spread of others stands last, so a service can replace any field here as well as add its
  // choices, infos or customize.
  return {
    id: Number(link.split('=').at(-1)),
    title,
    description: about,
    keywords,
    visible: true,
    phone: PHONE,
    icon_image_url: pictures['1:1'],
    thumbnail_url: pictures['1:1'],
    thumbnail_image_url: pictures['16:9'],
    terms,
    ...others,
  };
}

/**
 * Numbers its texts from 1 in the order given: the first info of the massage gets the contents 1
 * and 2. These numbers start again with every info, so they are unique only within one.
 */
const info = (id: number, title: string, ...texts: string[]) => ({
  id,
  title,
  contents: texts.map((text, index) => ({ id: index + 1, text })),
});

/** A question, or several on one page. The summary shows only what stands within items that have a value. */
const group = (
  id: number,
  type: string,
  positions: BookingPosition[],
  details: Details,
  choice_items: ChoiceRecord[],
): ChoiceRecord => ({ id, type, positions, value: 1, is_in_summary: true, ...details, choice_items });

/**
 * Unlike group, it sets no value, so an option is chosen from the start only if its details say
 * so, as value 1 does for the 60 minutes. The key choice_items is added only when a list is given,
 * and an option without one lacks the key altogether. An empty list counts as given and is kept.
 */
const option = (
  id: number,
  type: string,
  title: string,
  details: Details = {},
  choice_items?: ChoiceRecord[],
): ChoiceRecord => ({ id, type, title, is_in_summary: true, ...details, ...(choice_items && { choice_items }) });

/** "Next" waits for it only because it is required. */
const timeslot = (id: number): ChoiceRecord => ({
  id,
  type: 'timeslot',
  title: 'Time',
  positions: ['on_availability'],
  required: true,
});

/**
 * The unit goes into the terms, so that choosing a person also sets whom the booking is for. Mia
 * is 1, Jonas 2 and Priya 3, and the units passed to closing use the same numbers for the same
 * people. Keep both alike, or a tip would be offered for somebody else.
 */
const professional = (id: number, unit: number, teacher: Teacher, gender: string, rating: number): ChoiceRecord =>
  option(id, 'radio', teacher.name, {
    image_url: photo(`person-${teacher.portrait}`),
    payload: { gender, stats: { rating } },
    terms: { unit },
  });

/**
 * Without terms it costs nothing and says so: Candlelight gets the display price Free, while the
 * stones carry their 1200 and 1000. An empty terms object would count as given and drop that word.
 * The last argument may contain tags, as the 50 °C of the stones does; without it customize is
 * undefined.
 */
const extra = (
  id: number,
  scene: Offer['scene'],
  title: string,
  description: string,
  terms?: Terms,
  info?: string,
): ChoiceRecord =>
  option(id, 'checkbox', title, {
    description,
    image_url: photo(`${scene}-wide`),
    ...(terms ? { terms } : { display_price: 'Free' }),
    customize: info ? { obf_additional_info: info } : undefined,
  });

/**
 * The two messages repeat the limits 1 and 100 that tips sets on the input, so they have to change
 * together. This amount is typed in whole pounds, whereas the fixed tips count in pence: 500 there
 * is £5.
 */
const ownTip: TipAmount['customize'] = {
  prefix: '£',
  placeholder: 'Amount',
  minimum_validation_error_message: 'A tip is at least £1.',
  maximum_validation_error_message: 'A tip is at most £100.',
};

/** The end of a visit's questions. */
const closing = (id: number, wish: string, units: object[]): ChoiceRecord =>
  group(id, 'default', ['before_summary'], { title: 'One more thing' }, [
    option(id * 10 + 1, 'checkbox', wish),
    tips(id * 10 + 2, units),
  ]);

/** Drawn nowhere among the questions: the summary leads to it. */
function tips(id: number, units: object[]): ChoiceRecord {
  // The place becomes the last digit of the id: closing(1016) calls tips with 10162, which gives
  // 101620 to 101623 for the four answers. The input takes 4 and so gets 101624, which means that
  // a further answer has to start at 5. The value 0 leaves every answer unchosen at first.
  const tip = (place: number, title: string, terms?: Terms, amounts?: ChoiceRecord[]) =>
    option(id * 10 + place, 'radio', title, { value: 0, is_in_summary: false, terms }, amounts);
  // Turns off is_in_summary, which option would otherwise set to true.
  const details = { description: 'All of it goes to those who look after you.', is_in_summary: false };
  // The units say who can be given the tip. A fixed amount stands twice in its row, once for the
  // label and once as the price, and both have to be the same number. The last answer has no terms
  // of its own, because its amount comes from the input nested in it. That input is written as a
  // bare object, so it has neither a title nor the defaults of option.
  return option(id, 'tip', 'A tip?', { ...details, payload: { units } }, [
    tip(0, '10 %', { percent: 10 }),
    tip(1, formatPrice(500), { price: 500 }),
    tip(2, formatPrice(1000), { price: 1000 }),
    tip(3, 'Another amount', undefined, [
      { id: id * 10 + 4, type: 'input', value: 0, min_value: 1, max_value: 100, customize: ownTip },
    ]),
  ]);
}
