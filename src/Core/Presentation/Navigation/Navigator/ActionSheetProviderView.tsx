import { type PropsWithChildren, type ReactElement, useCallback, useEffect, useRef, useState } from 'react';
import { ActionSheetContext, getHasActionSheetProvider, type OpenActionSheet } from './actionSheetProvider';

/** Lets everything below open the system's action sheet. */
export function ActionSheetProviderView({ children }: PropsWithChildren) {
  const [sheet, setSheet] = useState<ReactElement>();
  const count = useRef(0);
  const open = useCallback<OpenActionSheet>((View, props) => {
    // A pick may open the next sheet: a new one, or it would wait for the last to go.
    const next = <View key={count.current++} {...props} onClose={() => setSheet(undefined)} />;
    setSheet(next);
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
      {sheet}
    </ActionSheetContext.Provider>
  );
}
