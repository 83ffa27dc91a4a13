import { LATE_WORK } from '#/Core/Data/Server/withinTime';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { TipChoiceItem, TipOption } from '../types';
import { findChosen } from './tipChoices';

/** What the server has of a booking. */
export interface HeldTip {
  isTipped?: boolean;
  /** Of several tips the last. */
  option?: TipOption;
}

/** A tip that went out, and has no answer. */
export interface UnansweredTip {
  sent: TipOption;
  before: HeldTip;
  /** When the wait for its answer began, or ended. In milliseconds since 1970. */
  at: number;
}

/** "open" is one that may still arrive, and "unknown" one of which nobody can tell. */
export type Fate = 'taken' | 'open' | 'lost' | 'unknown';

export function readHeldTip({ customize, choice_items }: TipChoiceItem): HeldTip {
  const isTipped = customize?.tipped;
  return { isTipped, option: isTipped ? findChosen(choice_items) : undefined };
}

export function findFate(tip: UnansweredTip, held: HeldTip): Fate {
  const fate = compare(tip, held);
  return fate !== 'taken' && Date.now() < tip.at + LATE_WORK ? 'open' : fate;
}

/** What the server has, with what it had before the tip went out. */
function compare({ sent, before }: UnansweredTip, { isTipped, option }: HeldTip): Fate {
  if (!isTipped) return 'lost';
  if (!before.isTipped) return 'taken';
  if (!option) return 'unknown';
  if (!isSameChoice(option, sent)) return 'lost';
  // Two equal ones in a row look like one.
  return isSameChoice(before.option, sent) ? 'unknown' : 'taken';
}

export function isSameChoice(one: TipOption | undefined, other: TipOption | undefined): boolean {
  const amounts = ({ choice_items = [] }: TipOption) => choice_items.map(({ value }) => Number(value)).join();
  return !!one && !!other && isSameId(one.id, other.id) && amounts(one) === amounts(other);
}
