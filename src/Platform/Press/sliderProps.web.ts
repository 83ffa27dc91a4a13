import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';

const directions: Record<string, 1 | -1> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** Properties of a view that is moved up (1) and down (-1) by steps, with the arrow keys. */
export const sliderProps = (step: (direction: 1 | -1) => void): ViewProps => {
  const onKeyDown = (event: KeyboardEvent) => {
    const direction = directions[event.key];
    // With another key they are the browser's, the way back for instance.
    if (!direction || event.altKey || event.ctrlKey || event.metaKey) return;
    event.preventDefault();
    step(direction);
  };
  return { role: 'slider', tabIndex: 0, onKeyDown } as unknown as ViewProps;
};
