import { Animated, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { kitView } from '../Kit/kitView';
import { useHover } from '../Kit/useHover';
import { blend, useActivity } from '../Motion/useAnimation';
import { OptionRow } from './OptionRow';
import { getRowStyle, smallText } from './rowStyles';
import type { ItemProps } from './types';
import { useOnDark } from './useOnDark';

const getStyle = ({ colors }: StyleTheme, _media: MediaQuery, _window: Size, { disabled }: ItemProps) => {
  const { end: content, ...row } = getRowStyle(disabled);
  return {
    ...row,
    content,
    caption: smallText,
    circle: {
      width: 20,
      height: 20,
      padding: 2,
      borderWidth: 2,
      borderRadius: 10,
      borderColor: colors?.link_color || 'rgba(99, 120, 143, 1)',
    },
    circleOnDark: { borderColor: '#fff' },
    activeCircle: { borderColor: colors?.secondary_color || 'rgba(17, 85, 204, 1)' },
    innerCircle: {
      flexGrow: 1,
      borderRadius: RADIUS,
      backgroundColor: colors?.secondary_color || 'rgb(17, 85, 204)',
    } as ViewStyle,
  };
};

/** An item of the types "select" and "radio". */
export const ChoiceItemSelectView = kitView(
  Configuration.ComponentNames.choiceItemSelect,
  getStyle,
)(({ style, ...item }: ItemProps & BoundProps<typeof getStyle>) => {
  const isOn = Boolean(item.value);
  const [isHovered, hover] = useHover();
  const ring = useActivity(isOn || isHovered);
  const dot = useActivity(isOn, true);
  const { borderColor: off } = useOnDark(item.light) ? style.circleOnDark : style.circle;
  const borderColor = blend(ring, off, style.activeCircle.borderColor);
  const color = item.customize?.color;
  return (
    <OptionRow item={item} role="radio" hover={hover} style={{ ...style, end: style.content }}>
      <Animated.View style={[style.circle, { borderColor }]}>
        <Animated.View style={[style.innerCircle, color && { backgroundColor: color }, { opacity: dot }]} />
      </Animated.View>
    </OptionRow>
  );
});
