import { Listeners } from '#/Platform/listeners';
import type { Subscription } from '#/Platform/types';

/** A test calls `emit` in place of the other tab. */
export const otherTabs = new Listeners<void>();

export const onOtherTab = (_key: string, listener: () => void): Subscription => otherTabs.add(listener);

/** Hears of each restart. */
export const restarts = new Listeners<void>();

export const restartTab = (): void => restarts.emit();

export { reserve, unlessReserved } from '../otherTabs';
