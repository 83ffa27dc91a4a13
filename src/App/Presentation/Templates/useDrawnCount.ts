import {
  createContext,
  type RefObject,
  startTransition,
  useContext,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Dimensions, type View } from 'react-native';

import type { Observable } from '../../../Core/Frame/Observables/Observable';

/** Notifies whenever the page has moved or its size has changed. Absent where nothing scrolls. */
export const PageMoves = createContext<Observable<unknown> | undefined>(undefined);

/** What fills a window, as a rule. */
const FIRST = 5;
/** Few enough to be drawn within a frame. */
const NEXT = 2;

/** Less than a window's height below what can be seen. Hidden views have no width. */
function isNear(view: View | null): boolean {
  if (!view) return false;
  const { top, width } = view.getBoundingClientRect();
  return width > 0 && top < 2 * Dimensions.get('window').height;
}

/**
 * How many of a list's views to draw: a long page starts with its first ones, and the others follow as the customer
 * comes near. While there are more, a view with the `end` has to stand below them. What has been drawn stays: the
 * customer may have typed into it or opened it.
 */
export function useDrawnCount(count: number): { drawn: number; end?: RefObject<View | null> } {
  const moves = useContext(PageMoves);
  const end = useRef<View>(null);
  const [drawn, setDrawn] = useState(FIRST);
  const hasMore = !!moves && drawn < count;
  const hasFilled = useRef(false);

  const grow = useEffectEvent(() => {
    if (!isNear(end.current)) hasFilled.current = true;
    // Nobody sees these yet: they are drawn in the pauses between the frames of the scroll.
    else if (hasFilled.current) startTransition(() => setDrawn(drawn + NEXT));
    else setDrawn(drawn + FIRST);
  });
  // Again after each step, until there is enough.
  useLayoutEffect(() => {
    if (!hasMore) return undefined;
    grow();
    const following = moves.subscribe(() => grow());
    return () => following.unsubscribe();
  }, [moves, hasMore, drawn]);

  return hasMore ? { drawn, end } : { drawn: count };
}
