import { appState } from '#/Platform/Device/appState';

/** In milliseconds. */
const LIMIT = 60_000;

/**
 * Calls `onSilence` when `heard` was not called for a minute. Only the time in front of the user counts: behind, the
 * system may hold the application still while it goes on loading.
 */
export function watchSilence(onSilence: () => void): { heard(): void; end(): void } {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const heard = () => {
    clearTimeout(timer);
    if (appState.current() === 'active') timer = setTimeout(onSilence, LIMIT);
  };
  const subscription = appState.onChange(heard);
  heard();
  const end = () => {
    subscription.remove();
    clearTimeout(timer);
  };
  return { heard, end };
}
