/** What a field of the month's sheet tells. */
interface MonthCell {
  /** The day of the month. */
  text: string;
  isCurrentMonth: boolean;
  /** Such as "2024-02-29". */
  date: string;
  /** That day, at the time of day of the shown date. */
  value: Date;
}

export const toDayKey = (date: Date): string => date.format('YYYY-MM-DD');

/** In milliseconds. */
const HOUR = 3_600_000;

/** Counted from Monday. */
const weekdayOf = (date: Date): number => (date.getDay() + 6) % 7;

/** The date with another day of its month, or of the one so many months later. The time of day stays. */
function atDay(date: Date, day: number, months = 0): Date {
  const moved = date.clone();
  // All at once: in between there may be a 31 February.
  moved.setFullYear(date.getFullYear(), date.getMonth() + months, day);
  // In Greenland the clocks go forward just before midnight: that time may belong to the next day.
  const noon = new Date(date.getFullYear(), date.getMonth() + months, day, 12);
  if (moved.getDate() !== noon.getDate()) moved.setTime(moved.getTime() - HOUR);
  return moved;
}

/** The month before or after, whatever day it is. */
export const moveMonth = (date: Date, months: 1 | -1): Date => atDay(date, 1, months);

/** The weeks of the date's month, from Monday to Sunday and filled up with days of the months beside it. */
export function getMonthGrid(shownDate: Date): MonthCell[][] {
  const days = shownDate.getDaysInMonth();
  const first = 1 - weekdayOf(atDay(shownDate, 1));
  const last = days + 6 - weekdayOf(atDay(shownDate, days));
  const weeks: MonthCell[][] = [];
  for (let day = first; day <= last; day++) {
    // Days before the first and after the last lead into the other months.
    const value = atDay(shownDate, day);
    const cell = {
      text: String(value.getDate()),
      isCurrentMonth: day >= 1 && day <= days,
      date: toDayKey(value),
      value,
    };
    if ((day - first) % 7 === 0) weeks.push([cell]);
    else weeks.at(-1)!.push(cell);
  }
  return weeks;
}
