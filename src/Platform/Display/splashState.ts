import { Listeners } from '../listeners';

let isUp = true;
const listeners = new Listeners<void>();

/** Whether the splash screen still covers everything. */
export const isSplashUp = (): boolean => isUp;

export const onUncovered = (listener: () => void) => listeners.add(listener);

/** Runs `task` once the application can be seen, at once if it can be already. */
export const whenUncovered = (task: () => void): void => {
  if (!isUp) return task();
  const subscription = onUncovered(() => {
    subscription.remove();
    task();
  });
};

export const uncover = (): void => {
  isUp = false;
  listeners.emit();
};
