import type { TemplateSection } from '../../src/App/Data/types';
import { STUDIO_URL } from '../address';
import type { ContentRecord } from '../records';

export const contents = (): ContentRecord[] => [
  {
    id: 1,
    sections: [
      text(
        'Good to see you',
        'Take off your shoes, leave the phone in the basket by the door and let the day go ' +
          'by for a while. Everything you need is already on the mat.',
      ),
      text(
        'This week at the canal',
        'Morning flow starts every weekday at 07:30, with tea afterwards. On Thursday Priya holds Evening yin by ' +
          'candlelight, and on Saturday at dusk we meet for the Full moon circle. Blankets are here, friends are welcome.',
      ),
      text(
        'New to Lumet?',
        'Begin with a first consultation. Half an hour with Mia or Jonas is enough to find out what does you good: ' +
          'moving, resting, or a pair of warm hands.',
      ),
      text(
        'Visit us',
        'The Glasshouse, 2 Canal Reach, London N1. Monday to Saturday from 09:00 to 18:00, and closed on Sundays. ' +
          'The bell is the small brass one on the left.',
      ),
    ],
  },
  {
    id: 2,
    sections: [
      search('Find a session', 'Sleep, ten minutes, Mia …'),
      text(
        'Sun salutation',
        'Twelve slow rounds to wake up shoulders, hips and mind. With Priya, 14 minutes. Good before breakfast.',
      ),
      text('Body scan', 'Ten quiet minutes from head to toe, spoken by Mia. Lie down, or stay in your chair.'),
      text(
        'Rain on leaves',
        'No words at all, only rain in the garden behind the studio. For work, for rest, for sleep.',
      ),
      text(
        'Sleep story',
        'Jonas walks along the canal at night and tells what he sees. Nobody has heard the end yet. 25 minutes.',
      ),
    ],
  },
  {
    id: 3,
    sections: [
      text('What others look for', 'Sleep, breathing, a massage, Morning flow, an evening by candlelight.'),
      text('Not sure?', 'Write how you would like to feel, and we see what we can do: “rest” is a good beginning.'),
    ],
  },
  {
    id: 20,
    sections: [
      text(
        'Breathe out longer than in',
        'Count to four while you breathe in and to six while you breathe out. Five rounds are enough to feel it.',
      ),
      { template: 'web_view', content: { page_url: `${STUDIO_URL}/pages/welcome` } },
    ],
  },
];

function text(title: string, words: string): TemplateSection {
  return { template: 'text', content: { title, text: words } };
}

function search(title: string, placeholder: string): TemplateSection {
  return { template: 'search', content: { title, placeholder } };
}
