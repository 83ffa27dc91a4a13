import { useCallback, useSyncExternalStore } from 'react';
import type { Observable } from './Observable';

/** The value while the component is shown; it draws anew with each other value. */
export function useObservable<T>(source: Observable<T>): T {
  const follow = useCallback(
    (redraw: () => void) => {
      const handle = source.subscribe(redraw);
      return () => handle.unsubscribe();
    },
    [source],
  );
  const read = (): T => source.value;
  return useSyncExternalStore(follow, read, read);
}
