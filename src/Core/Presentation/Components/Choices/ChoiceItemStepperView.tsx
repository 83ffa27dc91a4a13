import { View, type TextStyle, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { FIELD_LINE } from '#/Core/Frame/Theme/shapes';
import { IconComponent } from '../Images/IconComponent';
import { ChangeAnnouncement } from '../Kit/ChangeAnnouncement';
import { kitView } from '../Kit/kitView';
import { useHover } from '../Kit/useHover';
import { AnimatedPressable } from '../Motion/AnimatedPressable';
import { useMotionTo } from '../Motion/useAnimation';
import { ThemedText } from '../Texts/AnimatedTextView';
import { getTestID } from './getTestID';
import type { ItemProps } from './types';

const getStyle = ({ colors }: StyleTheme) => ({
  container: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' } as ViewStyle,
  btn: {
    width: 24,
    height: 24,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: colors?.secondary_color || '#115AC9',
    alignItems: 'center',
    justifyContent: 'center',
  } as ViewStyle,
  btnDisabled: { borderColor: FIELD_LINE } as ViewStyle,
  value: { minWidth: 34, paddingHorizontal: 6, textAlign: 'center', fontSize: 16 } as TextStyle,
});

type Style = ReturnType<typeof getStyle>;

/** An item of the type "stepper": a number between two buttons. */
export const ChoiceItemStepperView = kitView(
  Configuration.ComponentNames.stepper,
  getStyle,
)(({ style, localization, ...item }: ItemProps & BoundProps<typeof getStyle>) => {
  const { id, title, disabled } = item;
  // Without an answer there is nothing yet, and a server may send a number as text.
  const value = Number(item.value) || 0;
  // Whatever lies outside the limits is brought back by the first press.
  const least = item.min_value ?? -Infinity;
  const most = item.max_value ?? Infinity;
  const name = item['aria-label'] || title;
  const draw = (sign: 'minus' | 'plus', label: string, next: number) => {
    const isAtLimit = next < least || next > most;
    return (
      <StepButton
        icon={`kq-${sign}`}
        aria-label={name ? `${label} ${name}` : label}
        testID={`choice-item-${getTestID(item)}-${sign}`}
        style={style}
        isLocked={disabled}
        isAtLimit={isAtLimit}
        onPress={() => {
          if (!isAtLimit) item.onChange?.(id, next);
        }}
      />
    );
  };
  return (
    <View style={style.container}>
      {draw('minus', localization.less || 'Less', Math.min(value - 1, most))}
      <ThemedText light={item.light} textStyle={style.value}>
        {`${value}`}
      </ThemedText>
      <ChangeAnnouncement text={`${value}`} />
      {draw('plus', localization.more || 'More', Math.max(value + 1, least))}
    </View>
  );
});

interface StepButtonProps {
  icon: string;
  'aria-label': string;
  testID: string;
  style: Style;
  /** The whole item is disabled. */
  isLocked?: boolean;
  isAtLimit: boolean;
  onPress: () => void;
}

function StepButton({ icon, style, isLocked, isAtLimit, ...press }: StepButtonProps) {
  const [isHovered, hover] = useHover();
  const opacity = useMotionTo(isHovered && !isLocked ? 0.7 : 1, { initialValue: 1, duration: 100, nativeDriver: true });
  const isOff = isLocked || isAtLimit;
  const { borderColor: color } = isLocked ? style.btnDisabled : style.btn;
  return (
    <AnimatedPressable
      {...press}
      {...hover}
      role="button"
      hitSlop={10}
      disabled={isLocked}
      // The press that reaches the limit leaves the keyboard on its button.
      aria-disabled={isOff}
      style={[style.btn, isOff && style.btnDisabled, { opacity }]}
    >
      <IconComponent name={icon} size={12} color={color} />
    </AnimatedPressable>
  );
}
