import type { Animated, TextStyle, ViewStyle } from 'react-native';
import { useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';
import { DenseButtonView } from '#/Core/Presentation/Components/Buttons/DenseButtonView';

interface Props {
  text: string;
  icon: string;
  iconStyle?: Animated.WithAnimatedValue<ViewStyle>;
  /** The colours are those on bright ground. */
  style: { add_btn?: ViewStyle; add_btn_icon?: { color: string; width?: number }; add_btn_text: TextStyle };
  'aria-expanded'?: boolean;
  onPress: () => void;
}

/** Leads to what can be added to a booking. */
export function TextButton({ icon, iconStyle, style, ...props }: Props) {
  const { add_btn, add_btn_icon, add_btn_text } = style;
  const own = useNearestScheme() === 'dark' ? '#fff' : undefined;
  return (
    <DenseButtonView
      bold
      {...props}
      iconLeft={icon}
      iconLeftSize={add_btn_icon?.width}
      iconLeftStyle={iconStyle as ViewStyle}
      color={own ?? add_btn_icon?.color ?? add_btn_text.color}
      textStyle={[add_btn_text, own && { color: own }]}
      wrapperStyle={[atStart, add_btn]}
    />
  );
}

const atStart: ViewStyle = { alignSelf: 'flex-start' };
