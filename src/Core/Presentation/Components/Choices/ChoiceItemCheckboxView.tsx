import { Animated, type TextStyle, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { checkColorType } from '#/Core/Frame/Theme/colors';
import type { Size } from '#/Core/Frame/Theme/screen';
import { kitView } from '../Kit/kitView';
import { useHover } from '../Kit/useHover';
import { blend, useMotionTo } from '../Motion/useAnimation';
import { ThemedText } from '../Texts/AnimatedTextView';
import { getTestID } from './getTestID';
import { OptionRow } from './OptionRow';
import { getRowStyle, reversed } from './rowStyles';
import type { ItemProps } from './types';
import { useOnDark } from './useOnDark';

const getStyle = ({ colors }: StyleTheme, _media: MediaQuery, _window: Size, { disabled, light }: ItemProps) => {
  const checked = light ? '#fff' : colors?.secondary_color || 'rgba(17, 85, 204, 1)';
  return {
    ...getRowStyle(disabled),
    btn: {
      width: 20,
      height: 20,
      padding: 3,
      borderWidth: 2,
      borderStyle: 'solid',
      borderRadius: 4,
      borderColor: colors?.link_color || 'rgba(99, 120, 143, 1)',
      backgroundColor: 'rgba(17, 85, 204, 0)',
      alignItems: 'center',
      justifyContent: 'center',
    } as ViewStyle & Record<'borderColor' | 'backgroundColor', string>,
    btnOnDark: { borderColor: '#fff' },
    btnChecked: { borderColor: checked, backgroundColor: checked },
    icon: { top: 1, fontSize: 10, lineHeight: 10 } as TextStyle,
  };
};

/** An item of the type "checkbox". */
export const ChoiceItemCheckboxView = kitView(
  Configuration.ComponentNames.checkbox,
  getStyle,
)(({ style, ...item }: ItemProps & BoundProps<typeof getStyle>) => {
  const { btn, btnChecked } = style;
  const { borderColor: off } = useOnDark(item.light) ? style.btnOnDark : btn;
  const isOn = Boolean(item.value);
  const [isHovered, hover] = useHover();
  const fill = useMotionTo(isOn ? 1 : 0, { duration: 200 });
  const border = useMotionTo(isOn || isHovered ? 1 : 0, { duration: 200 });
  const color = checkColorType(btnChecked.backgroundColor) === 'dark' ? '#63778F' : '#fff';
  const container = [style.container, item.customize?.dir === 'reverse' && reversed];
  return (
    <OptionRow item={item} role="checkbox" hover={hover} style={{ ...style, container }}>
      <Animated.View
        testID={`checkbox-${getTestID(item)}`}
        style={[
          btn,
          {
            borderColor: blend(border, off, btnChecked.borderColor),
            backgroundColor: blend(fill, btn.backgroundColor, btnChecked.backgroundColor),
          },
        ]}
      >
        <ThemedText aria-hidden testID="" allowFontScaling={false} textStyle={[style.icon, { color, opacity: fill }]}>
          ✓
        </ThemedText>
      </Animated.View>
    </OptionRow>
  );
});
