import type { PropsWithChildren } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';

// What the phones' half of `AnimatedContainerView` and the browser's have in common.

export type ContainerProps = PropsWithChildren<{
  height: number;
  /** Below the collapsed view, where its parent ends then. */
  marginBottom: number;
  /** How much of it shows while it is collapsed: its top. */
  collapseHeight: number;
  expanded: boolean;
  onCollapse: () => void;
  onExpand: () => void;
  onLayout?: ViewProps['onLayout'];
}>;

/** In milliseconds: how long it takes from one place to the other. */
export const MOVE = 60;

/** In points: a finger that moves less presses what lies below it. */
export const SLACK = 8;
/** In points: a finger that first moves so far sideways drags the slider. */
export const SIDEWAYS = 16;

/** How far below its expanded place it stands while it is collapsed. */
export const getLowest = ({ height, marginBottom, collapseHeight }: ContainerProps): number =>
  Math.max(0, height - collapseHeight - marginBottom);

/** Any drag towards the other place leads there. */
export function endDrag({ expanded, onCollapse, onExpand }: ContainerProps, offset: number): void {
  if (expanded && offset > 0) onCollapse();
  if (!expanded && offset < 0) onExpand();
}

export const getStyle = ({ height, marginBottom, expanded }: ContainerProps) => [
  styles.container,
  { height, bottom: expanded ? 0 : -marginBottom },
];

export const styles = StyleSheet.create({
  room: { flex: 1, pointerEvents: 'box-none' },
  container: { position: 'absolute', left: 0, right: 0 },
});
