import type { TagDetails } from '#/Book/types';
import { icon } from './files';

/** How the times that members have for themselves are marked. */
export const tags: TagDetails[] = [
  {
    type: 'members_only',
    properties: {
      name: 'Members only',
      description: 'The last sound bath of the day belongs to our members.',
      background_color: '#3c0e5b',
      text_color: '#ffffff',
      icon_url: icon('membership'),
      icon_color: '#ffffff',
    },
  },
];

/** For customers who press a price for members and are none. */
export const membershipOffer = {
  availability_popup: {
    title_popup: '<h2>Pay what members pay</h2>',
    subtitle_popup: '<p>Join the Lumet Club with this booking.</p>',
    content_popup: {
      benefits: [
        { icon_url: icon('deals'), description: 'The price for members, from this booking on' },
        { icon_url: icon('starts_at'), description: 'The last sound bath of the day for yourselves' },
        { icon_url: icon('heart'), description: 'No contract: nothing renews by itself' },
      ],
      footnote_message: 'For your first month £29.00 are added to this booking.',
    },
    confirm_button: 'Join and save',
    cancel_button: 'No, I pay the full price',
  },
};
