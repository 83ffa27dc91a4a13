import type { ViewProps } from 'react-native';

/** Properties of an item in a list: with the keyboard's focus it is seen whole. Phones see to that by themselves. */
export const showFocused: ViewProps = {};
