import type { View } from 'react-native';

/** Fingers are stopped by the overlay itself, and phones know no other way to reach what lies below. */
export const coverBelow = (_overlay: View): (() => void) => nothing;

const nothing = () => {};
