/*
 * Gives three notifications whose times are counted from the moment passed in, so they keep their
 * age whenever the data is made. They differ in how long they hold: the first for seven more days,
 * the second ran out twelve hours ago, and the third has no end.
 */
import type { PushNotificationRecord } from '#/Core/Data/PushNotifications/types';
import { file } from './files';

/**
 * In seconds, 86400, so now has to be in seconds too. With milliseconds, yesterday would lie less
 * than two minutes back.
 */
const DAY = 24 * 60 * 60;

/** All from yesterday: the application opens by itself only what came today. */
export const notifications = (now: number): PushNotificationRecord[] => [
  {
    id: 801,
    status: 2000,
    action: 2,
    created_at: now - DAY,
    payload: {
      valid_to: now + 7 * DAY,
      popup: {
        title: 'Full moon circle',
        description: 'An hour of breathing, sound and stillness by candlelight. Bring a blanket and a friend.',
        image_url: file('night-wide.jpg'),
        cta_button: { title: 'See the evening', deep_link: 'screen=event&element_id=704' },
      },
    },
  },
  {
    id: 802,
    status: 2000,
    action: 2,
    created_at: now - DAY,
    payload: {
      valid_to: now - DAY / 2,
      popup: {
        title: 'Last places this morning',
        description: 'Two mats are free in Morning flow at 07:30.',
        image_url: file('sunrise-wide.jpg'),
        cta_button: { title: 'Take a place', deep_link: 'screen=event&element_id=701' },
      },
    },
  },
  {
    id: 803,
    status: 2000,
    action: 22,
    created_at: now - DAY,
    payload: {
      popup: {
        title: 'New: Body scan',
        description: 'Five quiet minutes from head to toe, spoken by Mia.',
        cta_button: { title: 'Listen', deep_link: 'screen=media&element_id=602' },
      },
    },
  },
];
