import { createContext, useEffect } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { Observable } from '#/Core/Frame/Observables/Observable';

const heights: Record<string, number> = {};
const maximum = new Observable(0);

/** How high the open screens of a tip are: what holds them has no height of its own. */
export const TipHeightState = {
  /** Of the highest of them. */
  maximum,
  set(route: string, height: number): void {
    heights[route] = height;
    const next = Math.max(0, ...Object.values(heights));
    if (next !== maximum.value) maximum.next(next);
  },
};

/** Whether a tip's screens fill the whole height, since they stand in no other screen. */
export const TipFlexContext = createContext(true);

/** Tells how high the content of a screen is: the answer is its `onLayout`. */
export function useTipHeight(route: string): (event: LayoutChangeEvent) => void {
  useEffect(() => () => TipHeightState.set(route, 0), [route]);
  return ({ nativeEvent }) => TipHeightState.set(route, nativeEvent.layout.height);
}
