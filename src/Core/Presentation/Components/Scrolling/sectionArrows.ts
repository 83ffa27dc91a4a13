/** The first and the last item that can be seen almost whole. */
export interface InView {
  first: number;
  /** -1 until the list has told. */
  last: number;
}

/** A list as it lies in its window, in points. */
export interface ListMetrics {
  /** Absent until it is first scrolled. */
  offset?: number;
  width: number;
  contentWidth: number;
}

/** Where a list stands. Nothing can be scrolled in one that fits. */
export type Place = 'fits' | 'start' | 'between' | 'end';

/** Positions come as fractions, which do not always add up. */
const TOLERANCE = 1;

export function getPlace({ offset, width, contentWidth }: ListMetrics): Place {
  if (contentWidth <= width) return 'fits';
  if (offset === undefined) return 'between';
  if (offset <= TOLERANCE) return 'start';
  return offset + width >= contentWidth - TOLERANCE ? 'end' : 'between';
}

/** The items that a list reports as seen. It reports none where each is wider than the list: then the last step holds. */
export const getInView = (indices: readonly number[], before: InView): InView =>
  indices.length > 0 ? { first: Math.min(...indices), last: Math.max(...indices) } : before;

export interface Arrow {
  isDisabled: boolean;
  /** The item that it leads to. */
  target: number;
}

/**
 * The ends of the list decide before the items do: a wide one at the end may never be seen whole. From the last item of
 * a round list the next one is the first.
 */
export function getArrows(
  place: Place,
  { first, last }: InView,
  count: number,
  isRound = false,
): { previous: Arrow; next: Arrow } {
  const isItem = (index: number): boolean => index >= 0 && index < count;
  return {
    previous: {
      isDisabled: place === 'start' || (place !== 'end' && first <= 0),
      target: isItem(first - 1) ? first - 1 : 0,
    },
    next: {
      isDisabled: !isRound && (place === 'end' || (place !== 'start' && last >= count - 1)),
      target: isItem(first + 1) ? first + 1 : 0,
    },
  };
}
