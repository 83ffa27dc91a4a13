import { useEffect } from 'react';
import {
  getNavigationChanges,
  getNavigationContainerRef,
  mountedContainers,
} from '#/Core/Frame/Navigation/navigationContainer';
import { isBackTaken, onBackTakenChange, pressBack } from '#/Platform/Press/backButton';
import { askedScreens, goBack } from './goBack';
import { stepsBack } from './navigators';

/**
 * Makes the browser's Back one step back in the application, as on a phone. Screens have no addresses: a link could
 * otherwise open any of them, and after signing out the history would lead back to the former user's. The history
 * holds one entry of the same address for each step instead.
 */
function followHistory(): () => void {
  /** The entry that the browser stands on. After a reload it may be one that the page before has left. */
  let held: number = history.state?.depth ?? 0;
  /** The browser moves a moment after it was told to, and reports it like a press. */
  let isMoving = false;
  history.replaceState({ depth: held }, '', '/');

  const moveTo = (depth: number): void => {
    isMoving = true;
    history.go(depth - held);
  };
  const sync = (): void => {
    if (isMoving) return;
    const depths = mountedContainers().map((container) => stepsBack(container.getRootState()));
    // A handler of the back press gets it on the first screen too.
    const isTaken = isBackTaken() || askedScreens.value.length > 0;
    const depth = depths.reduce((sum, next) => sum + next, isTaken ? 1 : 0);
    while (held < depth) history.pushState({ depth: ++held }, '', '/');
    if (held > depth) moveTo(depth);
  };
  const onPopState = ({ state }: PopStateEvent): void => {
    const last = held;
    held = state?.depth ?? 0;
    if (isMoving) isMoving = false;
    else if (held > last) return moveTo(last); // Forward: the screen has gone.
    // One press is one step, however many entries the user jumped over.
    else if (!pressBack()) goBack();
    sync();
  };

  const sources = [getNavigationContainerRef(), getNavigationChanges(), askedScreens];
  const handles = sources.map((source) => source.subscribe(sync));
  const backTaken = onBackTakenChange(sync);
  window.addEventListener('popstate', onPopState);
  return () => {
    window.removeEventListener('popstate', onPopState);
    backTaken.remove();
    for (const handle of handles) handle.unsubscribe();
  };
}

export function SystemBack() {
  useEffect(followHistory, []);
  return null;
}
