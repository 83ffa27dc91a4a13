import type { ViewInstance } from 'react-native';

/** Fingers are stopped by the overlay itself, and screen readers by `hideCovered` on what it lies on. */
export const coverBelow = (_overlay: ViewInstance): (() => void) => nothing;

const nothing = () => {};
