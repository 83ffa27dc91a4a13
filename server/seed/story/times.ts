import type { Clock } from '../../clock';

/** In Unix seconds. All of them lie ahead, however long the server has been running. */

const HALF_AN_HOUR = 30 * 60;

/** The next full or half hour. */
export const nextHalfHour = (clock: Clock): number =>
  (Math.trunc(clock.now() / 1000 / HALF_AN_HOUR) + 1) * HALF_AN_HOUR;

/** The first moment with this time of the day on one of these days. Sunday is 0. */
export function next(clock: Clock, time: string, ...weekdays: number[]): number {
  const [hours = 0, minutes] = time.split(':').map(Number);
  const now = clock.now();
  const date = new Date(now);
  date.setHours(hours, minutes, 0, 0);
  while (date.getTime() <= now || !weekdays.includes(date.getDay())) date.setDate(date.getDate() + 1);
  return date.getTime() / 1000;
}
