import { useEffect, useEffectEvent } from 'react';
import { onBackPress } from '#/Platform/Press/backButton';

/** While `isTaken`, the system's way back does this in place of leaving the screen. */
export function useBackPress(isTaken: boolean, onBack: () => void): void {
  const press = useEffectEvent(onBack);
  useEffect(() => {
    if (!isTaken) return undefined;
    const listener = onBackPress(() => press());
    return () => listener.remove();
  }, [isTaken]);
}
