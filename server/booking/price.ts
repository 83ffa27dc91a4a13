import type { PriceRow } from '#/Book/types';
import type { ChoiceRecord, ServiceRecord } from '../records';
import { amountOf, countOf, findChosen, flatten, getVisit, isLength } from './choices';
import { formatPrice } from './money';

/** The first month of a membership, in pence. */
export const MONTHLY_FEE = 2900;

/** What decides over the price of a booking. */
export interface Basket {
  service: ServiceRecord;
  /** With their answers. */
  choices: ChoiceRecord[];
  isForMembers: boolean;
  /** The customer becomes a member with it. */
  joins: boolean;
  /** Of a promo code, in percent. */
  discount: number;
}

export interface Price {
  /** In pence. */
  total: number;
  rows: PriceRow[];
}

export function priceOf(basket: Basket): Price {
  const { service, choices, isForMembers, joins, discount } = basket;
  const options = findChosen(choices).filter((item) => item.terms?.price && !isLength(item));
  const items: Array<[name: string, amount: number]> = [
    [service.title, getCost(basket)],
    ...options.map((item): [string, number] => [
      item.summary_title ?? item.title ?? '',
      amountOf(item.terms!, isForMembers) * countOf(item),
    ]),
    ...(joins ? [['First month of your membership', MONTHLY_FEE] as [string, number]] : []),
  ];
  const sum = items.reduce((total, [, amount]) => total + amount, 0);
  const off = Math.round((sum * discount) / 100);
  const tip = getTip(basket)?.amount ?? 0;
  const row = (type: string, name: string, amount: number): PriceRow => ({ type, name, value: formatPrice(amount) });
  return {
    total: sum - off + tip,
    rows: [
      ...items.map(([name, amount]) => row('item', name, amount)),
      ...(off ? [row('discount', 'Promo code', -off)] : []),
      ...(tip ? [row('tip', 'Tip', tip)] : []),
      row('total', 'Total', sum - off + tip),
    ],
  };
}

type Visited = Pick<Basket, 'service' | 'choices' | 'isForMembers'>;

/** Of the visit alone, in pence. */
const getCost = ({ service, choices, isForMembers }: Visited): number =>
  amountOf(getVisit(service, choices), isForMembers);

export interface Tip {
  option: number;
  /** In pence. */
  amount: number;
}

/** An option has its own amount or a share of the visit's price, or asks for an amount in pounds. */
export function getTip(basket: Visited): Tip | undefined {
  const options = flatten(basket.choices).find(({ type }) => type === 'tip')?.choice_items;
  const chosen = options?.find(({ value }) => value === 1);
  if (!chosen) return undefined;
  const { price, percent } = chosen.terms ?? {};
  const share = percent && Math.round((getCost(basket) * percent) / 100);
  return { option: chosen.id, amount: price ?? share ?? Math.round(Number(chosen.choice_items?.[0]?.value) * 100) };
}
