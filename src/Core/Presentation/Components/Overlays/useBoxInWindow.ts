import { type RefObject, useLayoutEffect, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { getWindowSize, type Size } from '#/Core/Frame/Theme/screen';

/** Counted from the window's upper left corner. */
export interface Box extends Size {
  x: number;
  y: number;
}

/**
 * Where the view stands that something opens beside. For use in bound views, which are drawn anew when the window has
 * another size: it is measured again then.
 */
export function useBoxInWindow(view: RefObject<ViewInstance | null>, isOpen: boolean): Box | undefined {
  const { window } = getWindowSize().value;
  const [box, setBox] = useState<Box>();
  useLayoutEffect(() => {
    if (isOpen) view.current?.measureInWindow((x, y, width, height) => setBox({ x, y, width, height }));
  }, [view, isOpen, window.width, window.height]);
  return box;
}
