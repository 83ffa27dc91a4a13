import type { AvailabilityConfig, TimeslotChoice } from '../types';
import { hasAnswer } from './choiceItems';

const getChoices = (availability: AvailabilityConfig | undefined): TimeslotChoice[] =>
  availability?.availabilities?.find(({ selected }) => selected)?.timeslots?.flatMap(({ choices }) => choices ?? []) ??
  [];

/** The time that is picked on the selected day, as the question for the time holds it: a list of one. */
export function findAvailabilityChoice(availability: AvailabilityConfig | undefined): TimeslotChoice[] | undefined {
  const choice = getChoices(availability).find(({ choice_items }) => choice_items?.some(hasAnswer));
  return choice && [{ ...choice, choice_items: choice.choice_items?.filter(hasAnswer) }];
}

/**
 * Picks the first free time of the selected day, in the availability itself. Who is no member gets no member's price:
 * that one is offered together with the membership.
 */
export function findDefaultAvailabilityChoice(
  availability: AvailabilityConfig | undefined,
  isMember: boolean,
): TimeslotChoice[] | undefined {
  for (const choice of getChoices(availability)) {
    const item = choice.choice_items?.find(
      ({ inactive, disabled, tags }) => !inactive && !disabled && (isMember || !tags?.includes('member_price')),
    );
    if (item) return [{ ...choice, choice_items: [Object.assign(item, { value: 1 })] }];
  }
  return undefined;
}
