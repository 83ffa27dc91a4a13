import type { AvailabilityConfig, AvailabilityDate, ChoiceItem, TimeslotChoice } from '#/Book/types';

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
 * Marks this time alone, and opens its day. In the records themselves, which the picker shows as well. Where it is not to be
 * had any more nothing is marked, and the answer is false.
 */
export function markTime({ availabilities = [] }: AvailabilityConfig, id?: ChoiceItem['id']): boolean {
  const offered = (item: ChoiceItem) => item.id === id && !item.inactive && !item.disabled;
  const day = availabilities.find((date) => getPrices(date).some(offered));
  for (const date of availabilities) {
    if (day) date.selected = date === day;
    for (const item of getPrices(date)) item.value = offered(item) ? 1 : 0;
  }
  return !!day;
}

const getPrices = ({ timeslots = [] }: AvailabilityDate): ChoiceItem[] =>
  timeslots.flatMap(({ choices = [] }) => choices.flatMap(({ choice_items = [] }) => choice_items));
