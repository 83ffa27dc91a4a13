import { Animated, type TextStyle, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { WHITE } from '#/Core/Frame/Theme/colors';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { blend, useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { PressArea } from '#/Platform/Press/PressArea';
import { toDayKey } from './monthGrid';

interface DatePickerButtonProps {
  /** The day of the month. */
  text: string;
  value: Date;
  selected?: boolean;
  /** Of another month than the one shown. */
  inactive?: boolean;
  /** For today. */
  border?: boolean;
  /** Gets the day, such as "2024-02-29". */
  onChange: (day: string) => void;
}

const getStyle = ({ colors }: StyleTheme) => {
  const color = colors?.secondary_color || 'rgba(28, 69, 152, 1)';
  return {
    container: { flexGrow: 1, flexShrink: 1, width: 44, minHeight: 44, justifyContent: 'center' } as ViewStyle,
    btn: {
      borderRadius: RADIUS,
      paddingVertical: 7,
      paddingHorizontal: 10,
      backgroundColor: 'rgba(28, 69, 152, 0)',
    } as ViewStyle,
    selectedBtn: { backgroundColor: color } as ViewStyle,
    text: { textAlign: 'center', fontSize: 12, color: 'rgb(57, 78, 102)' } as TextStyle,
    inactiveText: { color: 'rgb(99, 120, 143)', fontWeight: '400' } as TextStyle,
    textOnDark: { color: WHITE } as TextStyle,
    inactiveTextOnDark: { color: '#A9B6C6' } as TextStyle,
    border: { borderWidth: 1, borderStyle: 'dashed', borderColor: color } as ViewStyle,
  };
};

/** A day of a calendar. */
export const DatePickerButtonView = kitView(
  Configuration.ComponentNames.datePickerButton,
  getStyle,
)((props: DatePickerButtonProps & BoundProps<typeof getStyle>) => {
  const { text, value, selected = false, inactive, border, onChange, style } = props;
  const selection = useMotionTo(selected ? 1 : 0, { duration: 200 });
  const isOnDark = useNearestScheme() === 'dark';
  const textStyle = {
    ...style.text,
    ...(isOnDark && style.textOnDark),
    ...(inactive && style.inactiveText),
    ...(inactive && isOnDark && style.inactiveTextOnDark),
  };
  return (
    <PressArea
      role="button"
      // Phones know selected buttons, and browsers pressed ones.
      aria-selected={selected}
      {...{ 'aria-pressed': selected }}
      {...(border && { 'aria-current': 'date' })}
      aria-label={value.getFormatedDate({ weekday: 'long', month: 'long' })}
      style={style.container}
      onPress={() => onChange(toDayKey(value))}
    >
      <Animated.View
        style={[
          style.btn,
          border && style.border,
          { backgroundColor: blend(selection, style.btn.backgroundColor, style.selectedBtn.backgroundColor) },
        ]}
      >
        <ThemedText
          fontWeight={inactive ? undefined : 'bold'}
          textStyle={[textStyle, { color: blend(selection, textStyle.color, WHITE) }]}
        >
          {text}
        </ThemedText>
      </Animated.View>
    </PressArea>
  );
});
