import type { AvailabilityConfig, ChoiceItem, TimeslotChoice } from '#/Book/types';

const getChoices = (availability: AvailabilityConfig | undefined): TimeslotChoice[] =>
  availability?.availabilities?.find(({ selected }) => selected)?.timeslots?.flatMap(({ choices }) => choices ?? []) ??
  [];

/** The answer that a price stands for, as the question for the time holds it: a list of one. */
export function findTimeslotChoice(
  { availabilities = [] }: AvailabilityConfig,
  price: ChoiceItem,
): TimeslotChoice[] | undefined {
  const choices = availabilities.flatMap(({ timeslots = [] }) => timeslots.flatMap((time) => time.choices ?? []));
  const choice = choices.find(({ choice_items }) => choice_items?.some(({ id }) => id === price.id));
  return choice && [{ ...choice, choice_items: [{ ...price, value: 1 }] }];
}

/**
 * The first free time of the selected day. Who is no member gets no member's price: that one is offered together with the
 * membership.
 */
export function findDefaultAvailabilityChoice(
  availability: AvailabilityConfig | undefined,
  isMember: boolean,
): TimeslotChoice[] | undefined {
  for (const choice of getChoices(availability)) {
    const item = choice.choice_items?.find(
      ({ inactive, disabled, tags }) => !inactive && !disabled && (isMember || !tags?.includes('member_price')),
    );
    if (item) return [{ ...choice, choice_items: [{ ...item, value: 1 }] }];
  }
  return undefined;
}
