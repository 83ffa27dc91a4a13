import type { DurationOption, DurationScale, TimeOption } from './types';

/** In minutes. */
export const DAY = 24 * 60;

export function createDurations(step: number, { min = 0, max }: DurationScale = {}): DurationOption[] {
  const durations = Array.from({ length: Math.floor(DAY / step) }, (_, index) => (index + 1) * step);
  return durations.filter((id) => id >= min && id <= (max || DAY)).map(createDuration);
}

export const createDuration = (id: number): DurationOption => ({ id, title: writeDuration(id) });

function writeDuration(duration: number): string {
  const [hours, minutes] = [Math.floor(duration / 60), duration % 60];
  return [hours && `${hours}h`, minutes && `${minutes}m`].filter(Boolean).join(' ');
}

/** From midnight to midnight. With `starts` only these, and the end of the last one. */
export function createTimes(step: number, starts?: readonly number[]): TimeOption[] {
  const times = Array.from({ length: Math.floor(DAY / step) + 1 }, (_, index) => index * step);
  const offered = starts && new Set(starts).add(starts[starts.length - 1]! + step);
  return times.filter((id) => !offered || offered.has(id)).map(createTime);
}

/** The ends of the appointments of one step that begin at the times. Before a gap the next time is none of them. */
export function createEnds(times: readonly TimeOption[], step: number): TimeOption[] {
  const ends = times.flatMap((time, index) => {
    const end = time.id + step;
    const next = times[index + 1];
    return next && end < next.id ? [time, createTime(end)] : [time];
  });
  return ends.slice(1);
}

/** Written for a day without a change of the clocks, on which times would be passed over or come twice. */
export const createTime = (id: number): TimeOption => ({ id, title: new Date(2000, 0, 1, 0, id).getFormatedTime() });
