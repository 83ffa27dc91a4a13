import type { PointerEvent } from 'react';
import type { ViewProps } from 'react-native';

type HoverProps = Pick<ViewProps, 'onPointerEnter' | 'onPointerLeave'>;

const ofMouse = (call: () => void) => (event: PointerEvent) => {
  if (event.pointerType === 'mouse') call();
};

/** Properties that tell a view when a mouse comes and goes. Fingers don't hover. */
export const hoverProps = (enter: () => void, leave: () => void): HoverProps =>
  ({ onPointerEnter: ofMouse(enter), onPointerLeave: ofMouse(leave) }) as unknown as HoverProps;
