import { useCallback, useEffect, useRef, useState } from 'react';
import { useObservable } from '../Observables/useObservable';
import { getNavigationContainerRef, mountContainer } from './navigationContainer';
import type { NavigationContainer } from './types';

let rendered = 0;

/**
 * The container to navigate with, and what a view that makes one hands to it as its `ref`. The container counts
 * until the view goes.
 */
export function useNavigationContainerRef(): readonly [
  container: NavigationContainer | undefined,
  setContainer: (container: NavigationContainer | null) => void,
] {
  const container = useObservable(getNavigationContainerRef());
  // A view renders before those inside it, but gets its container after them.
  const [order] = useState(() => rendered++);
  const held = useRef<{ container: NavigationContainer; unmount: () => void } | null>(null);

  // Each render of the view hands the container out anew.
  const setContainer = useCallback(
    (next: NavigationContainer | null) => {
      const last = held.current;
      if (!next || next === last?.container) return;
      held.current = { container: next, unmount: mountContainer(next, order) };
      last?.unmount();
    },
    [order],
  );
  useEffect(
    () => () => {
      held.current?.unmount();
      held.current = null;
    },
    [],
  );
  return [container, setContainer];
}
