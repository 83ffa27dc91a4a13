import type { TextStyle, ViewStyle } from 'react-native';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { RADIUS } from '#/Core/Frame/Theme/shapes';

/** How high a tab is, unless its title needs more room. */
export const TAB_HEIGHT = 52;

/** What the tabs of all methods have in common. */
export const tabLayout = {
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: TAB_HEIGHT,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderRadius: RADIUS,
    ...Shadow.level(1),
  } as ViewStyle,
  icon: { width: 16, height: 16 } as ViewStyle,
  title: { flexShrink: 1, fontSize: 16, lineHeight: 22, textAlign: 'center' } as TextStyle,
};

export interface TabButtonProps {
  title: string;
  /** Drawn in place of the glyph. */
  image?: string;
  icon?: string;
  /** Whether it is the selected one. */
  value: boolean;
  /** "apple_pay" has looks of its own. */
  tab_style?: string;
  disabled?: boolean;
  containerStyle?: ViewStyle;
  onPress: () => void;
}
