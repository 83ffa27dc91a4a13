import { StyleSheet, type ViewStyle } from 'react-native';
import type { StyleTheme } from '#/Core/Frame/Binding/types';

/** The layout "slider". */
export const getSliderStyle = ({ colors }: StyleTheme) => {
  const color = colors?.secondary_color || 'rgba(17, 85, 204, 1)';
  return {
    container: { height: 40, justifyContent: 'center' } as ViewStyle,
    track: { height: 4, borderRadius: 10, backgroundColor: colors?.link_color || '#DBE2EB' } as ViewStyle,
    progress: { position: 'absolute', left: 0, height: 4, borderRadius: 10, backgroundColor: color } as ViewStyle,
    thumb: {
      position: 'absolute',
      left: 0,
      width: 20,
      height: 20,
      borderRadius: 10,
      backgroundColor: color,
    } as ViewStyle,
    overlay: { ...StyleSheet.absoluteFill, backgroundColor: 'transparent' } as ViewStyle,
  };
};
