import { whenUncovered } from '#/Platform/Display/splash';

/**
 * Runs `task` once the device has nothing more urgent to do: for what only makes later steps quicker. As long as the
 * splash screen is up that is the start, also while it waits for the server. Safari cannot tell when it is idle.
 */
export function whenIdle(task: () => void): void {
  whenUncovered(() => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(task, { timeout: 2000 });
    else setTimeout(task);
  });
}
