import type { Animated, ColorValue } from 'react-native';
import { blend, useMotionTo } from '../Motion/useAnimation';
import type { FieldLook } from './fieldRules';
import { ERROR_COLOR } from './fieldStyles';

/** Moves between the colours of a field that rests, of one that has the focus, and of one with an error. */
export function useLookColor(
  look: FieldLook,
  resting: ColorValue | undefined,
  focused: ColorValue | undefined,
  error: ColorValue = ERROR_COLOR,
): Animated.AnimatedInterpolation<string> {
  return blend(useMotionTo(look, { duration: 100 }), resting, focused, error);
}
