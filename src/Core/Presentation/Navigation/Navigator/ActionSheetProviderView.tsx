import { type PropsWithChildren, useCallback, useEffect, useState } from 'react';
import { type ActionSheet, ActionSheetContext, getHasActionSheetProvider } from './actionSheetProvider';
import { ActionSheetView } from './ActionSheetView';

/** Lets everything below open the system's action sheet. The library for it is loaded with the first one. */
export function ActionSheetProviderView({ children }: PropsWithChildren) {
  const [sheet, setSheet] = useState<ActionSheet>();
  const [key, setKey] = useState(0);
  const open = useCallback((next: ActionSheet) => {
    setSheet(next);
    // A pick may open the next sheet: a new one, or it would wait for the last to go.
    setKey((last) => last + 1);
    return () => setSheet((last) => (last === next ? undefined : last));
  }, []);

  useEffect(() => {
    const hasProvider = getHasActionSheetProvider();
    hasProvider.next(true);
    return () => void hasProvider.next(false);
  }, []);

  return (
    <ActionSheetContext.Provider value={open}>
      {children}
      {sheet && <ActionSheetView key={key} {...sheet} onClose={() => setSheet(undefined)} />}
    </ActionSheetContext.Provider>
  );
}
