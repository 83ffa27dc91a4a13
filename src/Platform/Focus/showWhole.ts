import type { ViewProps } from 'react-native';

/** Properties of a list that opens: it is seen whole. Phones make room for it as they do for the keyboard. */
export const showWhole: ViewProps = {};
