import type { ChoiceItem } from '#/Book/types';
import { API_URL } from '#/Platform/Device/environment';

// What the studio asks of its guests. For the gallery and for tests.

const picture = (name: string) => `${API_URL}/files/${name}.jpg`;

export const length: ChoiceItem = {
  id: 1011,
  type: 'default',
  title: 'How long shall it be?',
  description: 'Most guests take an hour. Ninety minutes leave time for the feet.',
  value: 1,
  choice_items: [
    {
      id: 10111,
      type: 'radio',
      title: '60 minutes',
      display_price: '£60.00',
      value: 1,
      choice_items: [
        { id: 10112, type: 'radio', title: 'Back and neck', value: 1 },
        {
          id: 10113,
          type: 'radio',
          title: 'From head to toe',
          customize: { obf_additional_info: 'In an hour there is <b>no time</b> for the hands.' },
        },
      ],
    },
    {
      id: 10114,
      type: 'radio',
      title: '90 minutes',
      description: 'From head to toe, <i>slowly</i>',
      display_price: '£85.00',
      image_url: picture('stones-square'),
      choice_items: [{ id: 10115, type: 'checkbox', title: 'With a foot bath before', display_price: '£6.00' }],
    },
  ],
};

const person = (id: number, portrait: number, title: string, rating: number, gender: string): ChoiceItem => ({
  id,
  type: 'radio',
  title,
  image_url: picture(`person-${portrait}`),
  payload: { gender, stats: { rating } },
});

export const professionals: ChoiceItem = {
  id: 1012,
  type: 'pick_unit',
  title: 'Who shall look after you?',
  choice_items: [
    { ...person(10121, 3, 'Mia Hart', 4.9, 'Female'), value: 1 },
    person(10122, 2, 'Jonas Weber', 4.8, 'Male'),
    person(10123, 1, 'Priya Nair', 4.7, 'Female'),
  ],
};

const extra = (id: number, scene: string, title: string, description: string, price: string, info?: string) => ({
  id,
  type: 'checkbox',
  title,
  description,
  display_price: price,
  image_url: picture(`${scene}-wide`),
  customize: { obf_additional_info: info },
});

export const extras: ChoiceItem = {
  id: 1014,
  type: 'cross_sell',
  title: 'Something extra?',
  choice_items: [
    extra(
      10141,
      'stones',
      'Hot stones',
      'Warm from the first minute.',
      '£12.00',
      'Basalt from the river, heated to <b>50 °C</b>. Not for you if you have a fever.',
    ),
    { ...extra(10142, 'leaves', 'Cedar oil', 'Smells like a walk after rain.', '£6.00', 'Without nuts.'), value: 1 },
    extra(10143, 'candles', 'Candlelight', 'We forget about the lamps.', 'Free'),
  ],
};

export const rows: ChoiceItem = {
  id: 1015,
  type: 'default',
  title: 'Anything that we should know?',
  choice_items: [
    {
      id: 10151,
      type: 'text_field',
      title: 'Where does it hurt?',
      customize: { obfTextAreaPlaceholder: 'Left shoulder, mostly on Mondays' },
    },
    { id: 10221, type: 'stepper', title: 'People', description: 'With you', value: 2, min_value: 1, max_value: 6 },
    { id: 10222, type: 'hours', title: 'Hours', value: 1, min_value: 1, max_value: 3 },
    { id: 10341, type: 'input', title: 'What do you do all day?', customize: { placeholder: 'I sit' } },
    { id: 10342, type: 'check', title: 'I have done yoga before', value: 1 },
    { id: 10343, type: 'select', title: 'I sleep badly' },
  ],
};

export const tea: ChoiceItem = {
  id: 1035,
  type: 'multiselect',
  title: 'Tea while we talk?',
  description: 'Bring somebody along, there is enough.',
  choice_items: [
    { id: 10351, type: 'stepper', title: 'Ginger tea', value: 2, max_value: 2 },
    { id: 10352, type: 'stepper', title: 'Mint tea from the bed behind the glasshouse', value: 1, max_value: 2 },
    { id: 10353, type: 'stepper', title: 'Hot water', max_value: 2 },
  ],
};

export const place: ChoiceItem = {
  id: 1051,
  type: 'image',
  title: 'Your place',
  image_url: picture('candles-wide'),
  choice_items: [
    { id: 10511, type: 'radio', title: 'On a mat', value: 1 },
    { id: 10512, type: 'radio', title: 'In a chair' },
  ],
};
