import { ActionSheetProvider } from '@expo/react-native-action-sheet';
import { type ReactNode, useEffect } from 'react';

import { getHasActionSheetProvider } from './actionSheetProvider';

/** Lets everything below open the system's action sheet, with `useActionSheet`. */
export function ActionSheetProviderView({ children }: { children: ReactNode }) {
  useEffect(() => {
    const hasProvider = getHasActionSheetProvider();
    hasProvider.next(true);
    return () => void hasProvider.next(false);
  }, []);
  // The provider takes exactly one child.
  return (
    <ActionSheetProvider>
      <>{children}</>
    </ActionSheetProvider>
  );
}
