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
import { Dimensions, type ViewInstance } from 'react-native';
import type { Observable } from '#/Core/Frame/Observables/Observable';

/** Notifies whenever the page has moved or its size has changed. Absent where nothing scrolls. */
export const PageMoves = createContext<Observable<unknown> | undefined>(undefined);

/** Few enough to be drawn within a frame. */
const STEP = 2;

/** Less than a window's height below what can be seen. Hidden views have no width. */
function isNear(view: ViewInstance | null): boolean {
  if (!view) return false;
  const { top, width } = view.getBoundingClientRect();
  return width > 0 && top < 2 * Dimensions.get('window').height;
}

/**
 * How many of a list's views to draw: a long page starts with its `first` ones, and the others follow as the customer
 * comes near. While there are more, a view with the `end` has to stand below them. What has been drawn stays: the
 * customer may have typed into it or opened it.
 */
export function useDrawnCount(count: number, first: number): { drawn: number; end?: RefObject<ViewInstance | null> } {
  const moves = useContext(PageMoves);
  const end = useRef<ViewInstance>(null);
  const [drawn, setDrawn] = useState(first);
  const hasMore = !!moves && drawn < count;

  const grow = useEffectEvent(() => {
    // Draws more in the pauses of what the customer does: opening the page, scrolling it.
    if (isNear(end.current)) startTransition(() => setDrawn(drawn + STEP));
  });
  // Looks again after each step, until enough is drawn.
  useEffect(() => {
    if (!hasMore) return undefined;
    // Looks once the browser has laid the page out: asked earlier it would do so twice.
    const timer = setTimeout(grow);
    const following = moves.subscribe(() => grow());
    return () => {
      clearTimeout(timer);
      following.unsubscribe();
    };
  }, [moves, hasMore, drawn]);

  return hasMore ? { drawn, end } : { drawn: count };
}
