import type { ViewProps } from 'react-native';

/**
 * Properties of a view that an overlay may lie on: screen readers pass it by meanwhile.
 *
 * Phones have no view of their own for what only arranges others. To hide it they would make one, and take all that it
 * holds out of the window for that: fields would lose the keyboard. So it always has one.
 */
export const hideCovered = (isCovered: boolean): ViewProps => ({ collapsable: false, 'aria-hidden': isCovered });
