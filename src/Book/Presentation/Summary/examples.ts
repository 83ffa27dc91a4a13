import type { BookingTransaction, ServiceInfo } from '#/Book/types';
import { API_URL } from '#/Platform/Device/environment';

/** A booking that only has to be paid, for the galleries. */
export const massage: BookingTransaction = {
  id: 9004,
  service: {
    id: 101,
    title: 'Deep tissue massage',
    thumbnail_image_url: `${API_URL}/files/stones-wide.jpg`,
    infos: [
      info(1, 'Good to know', 'Come ten minutes early: there is tea.', 'Towels are here.'),
      info(2, 'If something comes up', 'Until 24 hours before, moving it costs nothing.'),
    ],
    choices: [{ id: 1013, type: 'timeslot', value_formatted: 'Tuesday, 12 January at 10:00' }],
  },
  address_display_text: 'The Glasshouse, 2 Canal Reach, London N1',
  work_time_formatted: '60 minutes with Mia Hart',
  price: {
    price_breakdown: [
      { type: 'item', name: 'Deep tissue massage', value: '£60.00', description: '60 minutes' },
      { type: 'item', name: 'Hot stones', value: '£12.00' },
      { type: 'total', name: 'Total', value: '£72.00' },
    ],
    note: 'Until 24 hours before it begins, moving it costs nothing.',
  },
};

function info(id: number, title: string, ...texts: string[]): ServiceInfo {
  return { id, title, contents: texts.map((text, index) => ({ id: index, text })) };
}
