import type { Clock } from '../clock';
import type { CreditRecord } from '../records';

const DAY = 24 * 60 * 60;

/** All of them are Anna's, come to £12.50 and move with the time. */
export const credits = (clock: Clock): CreditRecord[] => {
  const credit = (id: number, days: number, title: string, description: string, amount: number, type?: string) => ({
    id,
    user: 1,
    title,
    description,
    amount,
    type,
    // The friend is Cara.
    friend: id === 2 ? 3 : undefined,
    get created_at() {
      return Math.trunc(clock.now() / 1000) - days * DAY;
    },
  });
  return [
    credit(1, 62, 'Happy birthday', 'From all of us', 1000, 'bonus'),
    credit(2, 31, 'A friend has signed up', 'With your link', 500, 'earned'),
    credit(3, 12, 'Spent at the desk', 'Two bags of ginger tea', -550),
    credit(4, 7, 'Deep tissue massage', '5 % of what you have paid', 300, 'earned'),
  ];
};
