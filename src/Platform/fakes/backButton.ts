import { Listeners } from '../listeners';

const presses = new Listeners<void>();

export const onBackPress = (listener: () => void) => presses.add(listener);

export const pressBack = (): boolean => presses.emitToNewest();

export const isBackTaken = (): boolean => presses.size > 0;

export const reset = (): void => presses.clear();
