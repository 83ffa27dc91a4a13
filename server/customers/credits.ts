import { nextId } from '../nextId';
import type { CreditRecord, UserRecord } from '../records';
import type { Studio } from '../studio';

type Movement = Omit<CreditRecord, 'id' | 'user' | 'created_at'>;

/** For each of the two, in pence. */
const FOR_FRIENDS = 500;

/** The latest first. */
export const creditsOf = ({ records }: Studio, { id }: UserRecord): CreditRecord[] =>
  records.credit.filter(({ user }) => user === id).toSorted((a, b) => b.created_at - a.created_at || b.id - a.id);

/** In pence. */
export const sumOf = (credits: readonly CreditRecord[]): number =>
  credits.reduce((total, { amount }) => total + amount, 0);

function addCredit({ records, clock }: Studio, { id: user }: UserRecord, movement: Movement): void {
  records.credit.push({ id: nextId(records.credit), user, created_at: Math.trunc(clock.now() / 1000), ...movement });
}

/** A part of what the customer has paid comes back. */
export function creditPayment(studio: Studio, user: UserRecord, title: string, paid: number): void {
  const amount = Math.round(paid * 0.05);
  if (amount) addCredit(studio, user, { title, description: '5 % of what you have paid', amount, type: 'earned' });
}

export function creditReferral(studio: Studio, referrer: UserRecord, friend: UserRecord): void {
  const movement = { amount: FOR_FRIENDS, type: 'earned' };
  addCredit(studio, referrer, {
    title: 'A friend has signed up',
    description: 'With your link',
    friend: friend.id,
    ...movement,
  });
  addCredit(studio, friend, { title: 'Welcome to Lumet', description: 'From the friend who sent you', ...movement });
}

/** A guest's credit is the customer's once the guest signs in or up. */
export function handOverCredits({ records }: Studio, guest: UserRecord, customer: UserRecord): void {
  for (const credit of records.credit) if (credit.user === guest.id) credit.user = customer.id;
}
