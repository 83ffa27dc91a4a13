import {
  createContext,
  type RefObject,
  startTransition,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { Dimensions, type View } from 'react-native';

import type { Observable } from '../../../Core/Frame/Observables/Observable';

/** Notifies whenever the page has moved or its size has changed. Absent where nothing scrolls. */
export const PageMoves = createContext<Observable<unknown> | undefined>(undefined);

/** Few enough to be drawn within a frame. */
const STEP = 2;

/** How many windows' heights a view lies below the top of this one. Hidden views have no width, and are nowhere. */
function getDistance(view: View | null): number {
  const { top, width } = view?.getBoundingClientRect() ?? { top: 0, width: 0 };
  return width > 0 ? top / Dimensions.get('window').height : Infinity;
}

/**
 * How many of a list's views to draw: a long page starts with its `first` ones, and the others follow as the customer
 * comes near. While there are more, a view with the `end` has to stand below them. What has been drawn stays: the
 * customer may have typed into it or opened it.
 */
export function useDrawnCount(count: number, first: number): { drawn: number; end?: RefObject<View | null> } {
  const moves = useContext(PageMoves);
  const end = useRef<View>(null);
  const [drawn, setDrawn] = useState(first);
  const hasMore = !!moves && drawn < count;

  const grow = useEffectEvent(() => {
    const distance = getDistance(end.current);
    const draw = () => setDrawn(drawn + STEP);
    if (distance < 1) draw();
    // Nobody sees these yet: they are drawn in the pauses between the frames of the scroll.
    else if (distance < 2) startTransition(draw);
  });
  // Again after each step, until there is enough. The page is on the screen by then: nothing of this holds it up.
  useEffect(() => {
    if (!hasMore) return undefined;
    grow();
    const following = moves.subscribe(() => grow());
    return () => following.unsubscribe();
  }, [moves, hasMore, drawn]);

  return hasMore ? { drawn, end } : { drawn: count };
}
