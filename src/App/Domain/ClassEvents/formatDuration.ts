import type { ClassEventTexts } from '#/App/Data/ClassEvents/types';

type Units = Pick<ClassEventTexts, 'hour' | 'hours' | 'min' | 'mins' | 'h'>;

/** Such as "45 mins", "2 hours" or "1h 30mins". A minute that has begun counts as a whole one. */
export function formatDuration(seconds: number, units: Units): string {
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.ceil((seconds - hours * 3600) / 60);
  const minuteWord = minutes > 1 ? units.mins : units.min;
  if (hours <= 0) return `${minutes} ${minuteWord}`;
  if (minutes <= 0) return `${hours} ${hours > 1 ? units.hours : units.hour}`;
  return `${hours}${units.h} ${minutes}${minuteWord}`;
}
