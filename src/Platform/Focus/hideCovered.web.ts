import type { ViewProps } from 'react-native';

/** The overlay itself sees to it there, by `coverBelow`. */
export const hideCovered = (_isCovered: boolean): ViewProps => ({});
