/**
 * Runs `task` once the device has nothing more urgent to do: for what only makes later steps quicker. Safari cannot tell
 * when that is.
 */
export function whenIdle(task: () => void): void {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(task, { timeout: 2000 });
  else setTimeout(task);
}
