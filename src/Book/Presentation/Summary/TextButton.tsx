import type { Animated, ViewStyle } from 'react-native';
import { useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';
import { DenseButtonView } from '#/Core/Presentation/Components/Buttons/DenseButtonView';

interface Props {
  text: string;
  icon: string;
  iconStyle?: Animated.WithAnimatedValue<ViewStyle>;
  /** On bright ground. */
  color: string;
  'aria-expanded'?: boolean;
  onPress: () => void;
}

/** Leads to what can be added to a booking. */
export function TextButton({ icon, iconStyle, color, ...props }: Props) {
  const own = useNearestScheme() === 'dark' ? '#fff' : color;
  return (
    <DenseButtonView
      bold
      {...props}
      iconLeft={icon}
      iconLeftStyle={iconStyle as ViewStyle}
      color={own}
      textStyle={{ color: own }}
      wrapperStyle={atStart}
    />
  );
}

const atStart: ViewStyle = { alignSelf: 'flex-start' };
