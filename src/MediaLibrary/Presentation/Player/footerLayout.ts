import { getIsLandscape } from '#/Core/Frame/Theme/screen';
import type { MediaInteraction } from '#/MediaLibrary/types';

/** There is room for one row of controls only. */
export const ifScreenHeightIsSmall = (height: number): boolean => height < 400 || getIsLandscape().value;

export interface ControlGroups {
  start: MediaInteraction[];
  center: MediaInteraction[];
  end: MediaInteraction[];
}

const placeholder: MediaInteraction = { type: 'empty', action: 'none' };

const isCentral = ({ type, action }: MediaInteraction): boolean =>
  type === 'primary' || type === 'secondary' || action === 'prev' || action === 'next';

/** Keeps what belongs to playing in the middle of the row, and shares out the rest on both sides of it. */
export function extractInteractions(interactions: readonly MediaInteraction[], isCompact: boolean): ControlGroups {
  const center = interactions.filter(isCentral);
  const others = interactions.filter((interaction) => !isCentral(interaction));
  if (isCompact) return { start: [], center, end: others };
  const half = Math.floor(others.length / 2);
  const start = others.slice(0, half);
  return { start: others.length % 2 ? [...start, placeholder] : start, center, end: others.slice(half) };
}
