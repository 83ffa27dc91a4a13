import { Listeners } from '../listeners';
import type { Subscription } from '../types';

const presses = new Listeners<void>();
const changes = new Listeners<void>();
let telling = false;

/** An effect that runs again takes its listener off and puts it back: that counts as one change. */
const tellChange = () => {
  if (telling) return;
  telling = true;
  queueMicrotask(() => {
    telling = false;
    changes.emit();
  });
};

/** Takes the back press until removed. The newest listener has it, and it goes no further. */
export const onBackPress = (listener: () => void): Subscription => {
  const subscription = presses.add(listener);
  tellChange();
  return {
    remove() {
      subscription.remove();
      tellChange();
    },
  };
};

/** For the browser's Back: hands the press to the newest listener and says whether there was one. */
export const pressBack = (): boolean => presses.emitToNewest();

export const isBackTaken = (): boolean => presses.size > 0;

/** Tells that `isBackTaken` may have changed. */
export const onBackTakenChange = (listener: () => void): Subscription => changes.add(listener);
