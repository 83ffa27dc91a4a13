import type { ViewProps } from 'react-native';

/** Properties of a view that is moved up (1) and down (-1) by steps: screen readers have gestures for it. */
export const sliderProps = (step: (direction: 1 | -1) => void): ViewProps => ({
  role: 'slider',
  accessible: true,
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1),
});
