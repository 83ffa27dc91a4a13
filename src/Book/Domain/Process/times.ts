import { findDefaultAvailabilityChoice, findTimeslotChoice } from '#/Book/Data/Choices/availabilityChoices';
import type { AvailabilityConfig, AvailabilityDate, ChoiceItem, TimeslotChoice } from '#/Book/types';

/** Free times as the server has sent them, made ready to be picked from. The first day is open. */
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
  if (isRegular && isMember && !isForMembers) return { ...item, disabled: false, inactive: true };
  const inactive = !!item.inactive || (isRegular && isForMembers);
  return { ...item, inactive, disabled: !!item.disabled || (!inactive && !isFree) };
}

/** The id of the time that the question for it holds. */
export function getPickedTime({ value }: Partial<ChoiceItem>): ChoiceItem['id'] | undefined {
  const [choice] = Array.isArray(value) ? (value as TimeslotChoice[]) : [];
  return choice?.choice_items?.[0]?.id;
}

/**
 * What the question for the time is to hold once the customer has come to it. The held time stays, without any the
 * first free one is picked, and one that is gone leaves the choice to the customer. With `isReturn` they come back to
 * what they have chosen: nothing is chosen or taken away for them.
 */
export function chooseTime(
  availability: AvailabilityConfig,
  timeslot: ChoiceItem,
  isMember: boolean,
  isReturn: boolean,
): unknown {
  const held = getPickedTime(timeslot);
  if (held === undefined) return isReturn ? undefined : findDefaultAvailabilityChoice(availability, isMember);
  const prices = getDays(availability)
    .flatMap(getPrices)
    .find((time) => time.some(({ id }) => id === held));
  const offered = prices?.filter(({ inactive, disabled }) => !inactive && !disabled) ?? [];
  // Who has become a member since gets the time at the member's price.
  const price = offered.find(({ id }) => id === held) ?? (isMember ? offered[0] : undefined);
  if (price) return findTimeslotChoice(availability, price);
  return isReturn ? timeslot.value : undefined;
}

/** The picker begins with the day that is open: that of the picked time, if it is in the list. */
export function openDay(availability: AvailabilityConfig, picked: ChoiceItem['id'] | undefined): AvailabilityConfig {
  const days = getDays(availability);
  const open = days.find((day) => getPrices(day).some((time) => time.some(({ id }) => id === picked)));
  if (!open) return availability;
  return { ...availability, availabilities: days.map((day) => ({ ...day, selected: day === open })) };
}

const getDays = ({ availabilities = [] }: AvailabilityConfig): AvailabilityDate[] => availabilities;

/** A list for each time of the day. */
const getPrices = ({ timeslots = [] }: AvailabilityDate): ChoiceItem[][] =>
  timeslots.flatMap(({ choices = [] }) => choices.map(({ choice_items = [] }) => choice_items));
