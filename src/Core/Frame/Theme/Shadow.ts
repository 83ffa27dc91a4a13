import type { ShadowStyle } from './types';

export const Shadow = {
  /** 1 lies on the page, 2 floats above it; 0 and below are flat. */
  level: (depth: number): ShadowStyle => {
    const height = Math.max(0, depth);
    return {
      elevation: height * 2,
      shadowColor: '#000',
      shadowOffset: { width: 0, height: height * 2 },
      shadowOpacity: height && 0.12,
      shadowRadius: height * 4,
    };
  },
};
