import type { AvailabilityConfig, ChoiceItem, TimeslotChoice } from '#/Book/types';

/** Free times as the server has sent them, made ready to be picked from: nothing is picked yet, and the first day is open. */
export const prepareTimes = (availability: AvailabilityConfig, isMember: boolean): AvailabilityConfig => ({
  ...availability,
  availabilities: availability.availabilities?.map((date, index) => ({
    ...date,
    id: String(index),
    selected: index === 0,
    timeslots: date.timeslots?.map((time) => ({
      ...time,
      choices: time.choices?.map((choice) => ({
        ...choice,
        choice_items: choice.choice_items?.map((item) => preparePrice(item, time.available, isMember)),
      })),
    })),
  })),
});

/** Members pay the member's price; at a time for members alone nobody pays another. */
function preparePrice(item: ChoiceItem, isFree: boolean, isMember: boolean): ChoiceItem {
  const isRegular = !!item.tags?.includes('regular_price');
  const isForMembers = !!item.tags?.includes('members_only');
  if (isRegular && isMember && !isForMembers) return { ...item, value: 0, disabled: false, inactive: true };
  const inactive = !!item.inactive || (isRegular && isForMembers);
  return { ...item, value: 0, inactive, disabled: !!item.disabled || (!inactive && !isFree) };
}

/** The id of the time that the question for it holds. */
export function getPickedTime({ value }: Partial<ChoiceItem>): ChoiceItem['id'] | undefined {
  const [choice] = Array.isArray(value) ? (value as TimeslotChoice[]) : [];
  return choice?.choice_items?.[0]?.id;
}

/**
 * Marks the held time alone, and opens its day: in the records themselves, which the picker shows too. One that is not to be
 * had any more leaves nothing marked. Customers who have become members since get theirs at the member's price.
 */
export function markTime(availability: AvailabilityConfig, isMember: boolean, held?: ChoiceItem['id']): void {
  const days = availability.availabilities ?? [];
  const times = days.flatMap((day) =>
    (day.timeslots ?? []).flatMap(({ choices = [] }) =>
      choices.map(({ choice_items: prices = [] }) => ({ day, prices })),
    ),
  );
  for (const price of times.flatMap(({ prices }) => prices)) price.value = 0;
  const time = times.find(({ prices }) => prices.some(({ id }) => id === held));
  const offered = time?.prices.filter(({ inactive, disabled }) => !inactive && !disabled) ?? [];
  const picked = offered.find(({ id }) => id === held) ?? (isMember ? offered[0] : undefined);
  if (!picked) return;
  picked.value = 1;
  for (const day of days) day.selected = day === time?.day;
}
