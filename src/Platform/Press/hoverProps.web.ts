import type { PointerEvent } from 'react';
import type { ViewProps } from 'react-native';

const ofMouse = (call: () => void) => (event: PointerEvent) => {
  if (event.pointerType === 'mouse') call();
};

/** Properties that tell a view when a mouse comes and goes. Fingers don't hover. */
export const hoverProps = (enter: () => void, leave: () => void): ViewProps =>
  ({ onPointerEnter: ofMouse(enter), onPointerLeave: ofMouse(leave) }) as unknown as ViewProps;
