import type { ViewProps } from 'react-native';

export interface ArrowKeysProps extends ViewProps {
  /** Of a table, as the days of a month are; 1 when absent. */
  columns?: number;
  /** What a dialog opens for: there the way through the group begins at once. */
  isPicker?: boolean;
}
