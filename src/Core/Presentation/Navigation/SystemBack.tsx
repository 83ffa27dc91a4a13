import { useEffect } from 'react';
import { getNavigationContainerRef } from '#/Core/Frame/Navigation/navigationContainer';
import { useObservable } from '#/Core/Frame/Observables/useObservable';
import { onBackPress } from '#/Platform/Press/backButton';
import { goBack } from './goBack';

/** Android's back button. Where there is no step back, it leaves the application. */
export function SystemBack() {
  const container = useObservable(getNavigationContainerRef());
  // Listens anew with each container: these have listeners of their own, which ask no screen, and the newest has the
  // press.
  useEffect(() => {
    const press = onBackPress(goBack);
    return () => press.remove();
  }, [container]);
  return null;
}
