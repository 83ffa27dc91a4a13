import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { PlayerValue } from './types';

/** Two recordings can have the same address. */
export const isSameMedia = (one: PlayerValue, other: PlayerValue): boolean =>
  one.url === other.url && (one.id === other.id || isSameId(one.id, other.id));

/** In seconds: a recording that has come so near to its end begins anew. */
const END = 1;

/** A new recording plays from where the server says, one that was played already goes on as it was. */
export function getStart({ position, playback_progress = 0, isPlaying = true, duration = 0 }: PlayerValue) {
  const place = position ?? playback_progress;
  const isOver = duration > 0 && place > duration - END;
  return { position: isOver ? 0 : place, isPlaying };
}
