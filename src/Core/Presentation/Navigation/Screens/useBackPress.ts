import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { onBackPress } from '../../../../Platform/backButton';

/** While the screen is in front and `isTaken`, the system's way back does this in place of leaving the screen. */
export function useBackPress(isTaken: boolean, onBack: () => void): void {
  const isInFront = useIsFocused();
  const press = useEffectEvent(onBack);
  useEffect(() => {
    if (!isTaken || !isInFront) return undefined;
    const listener = onBackPress(() => press());
    return () => listener.remove();
  }, [isTaken, isInFront]);
}
