import { findDefaultAvailabilityChoice, findTimeslotChoice } from '#/Book/Data/Choices/availabilityChoices';
import type {
  AvailabilityConfig,
  AvailabilityDate,
  AvailabilityTimeslot,
  ChoiceItem,
  TimeslotChoice,
} from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';

/** Free times as the server has sent them, made ready to be picked from. The first day with a free one is open. */
export function prepareTimes(availability: AvailabilityConfig, isMember: boolean): AvailabilityConfig {
  const days = getDays(availability).map((date, index) => ({
    ...date,
    id: String(index),
    selected: true,
    timeslots: date.timeslots?.map((time) => prepareTime(time, isMember)),
  }));
  const open = days.find((day) => findDefaultAvailabilityChoice({ availabilities: [day] }, isMember)) ?? days[0];
  return { ...availability, availabilities: selectDay(days, open) };
}

const selectDay = (days: AvailabilityDate[], open: AvailabilityDate | undefined): AvailabilityDate[] =>
  days.map((day) => ({ ...day, selected: day === open }));

/**
 * Members pay the member's price, if the time has one; at a time for members alone the others can't pay the regular one.
 */
function prepareTime(time: AvailabilityTimeslot, isMember: boolean): AvailabilityTimeslot {
  const prices = (time.choices ?? []).flatMap(({ choice_items = [] }) => choice_items);
  const hasMemberPrice = prices.some(({ tags, inactive }) => !inactive && tags?.includes('member_price'));
  const prepare = (item: ChoiceItem): ChoiceItem => {
    const { tags = [] } = item;
    const givesWay = tags.includes('regular_price') && (isMember ? hasMemberPrice : tags.includes('members_only'));
    const inactive = !!item.inactive || givesWay;
    return { ...item, inactive, disabled: !inactive && (!!item.disabled || !time.available) };
  };
  return {
    ...time,
    choices: time.choices?.map((choice) => ({ ...choice, choice_items: choice.choice_items?.map(prepare) })),
  };
}

/** The ids of all prices, each with the day of its time. */
export const listTimes = (availability: AvailabilityConfig): [id: string, day: string][] =>
  getDays(availability).flatMap((day) =>
    getPrices(day).flatMap((time) => time.map(({ id }): [string, string] => [String(id), day.date])),
  );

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
  const open = days.find((day) => hasTime(day, picked));
  return open ? { ...availability, availabilities: selectDay(days, open) } : availability;
}

export const hasTime = (day: AvailabilityDate, picked: ChoiceItem['id'] | undefined): boolean =>
  getPrices(day).some((time) => time.some(({ id }) => isSameId(id, picked)));

const getDays = ({ availabilities = [] }: AvailabilityConfig): AvailabilityDate[] => availabilities;

/** A list for each time of the day. */
const getPrices = ({ timeslots = [] }: AvailabilityDate): ChoiceItem[][] =>
  timeslots.flatMap(({ choices = [] }) => choices.map(({ choice_items = [] }) => choice_items));
