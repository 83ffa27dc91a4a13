import { Animated, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getContentColor, WHITE } from '#/Core/Frame/Theme/colors';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { FoldView } from '#/Core/Presentation/Components/Motion/FoldView';
import { blend, useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import type { TipOption } from '#/Tip/types';
import { TipConfiguration } from '../TipConfiguration';
import { tipView } from '../tipView';
import { AmountField } from './AmountField';
import { withAmount } from './changeOptions';

const getStyle = ({ colors }: StyleTheme) => {
  const resting: string = colors?.link_color || WHITE;
  const selected: string = colors?.secondary_color || 'rgb(46, 103, 203)';
  return {
    card: {
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: 52,
      paddingVertical: 13,
      paddingHorizontal: 16,
      borderRadius: RADIUS,
      ...Shadow.level(1),
    } as ViewStyle,
    title: { fontSize: 18, lineHeight: 26, textAlign: 'center' } as TextStyle,
    resting: { backgroundColor: resting, color: getContentColor(resting, colors?.text || 'rgb(79, 101, 126)') },
    selected: { backgroundColor: selected, color: getContentColor(selected, colors?.text) },
    amounts: { paddingTop: 10 } as ViewStyle,
    /** The folded fields don't count for the width. */
    withAmounts: { minWidth: 240 } as ViewStyle,
    field: { minWidth: 240, minHeight: 90 } as ViewStyle,
    affix: { fontSize: 16, lineHeight: 18 } as TextStyle,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  value: TipOption;
  /** Gets the option as the customer has changed it, which also chooses it. */
  onChange: (option: TipOption) => void;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** One of the tips to choose from. An amount of the customer's own is asked for below it. */
export const OptionView = tipView(
  TipConfiguration.ComponentNames.option,
  getStyle,
)(({ value: option, onChange, containerStyle, textStyle, style, localization }: Props) => {
  const { title, choice_items: amounts = [] } = option;
  const isChosen = Boolean(option.value);
  const target = isChosen ? 1 : 0;
  const chosen = useMotionTo(target, { initialValue: target, duration: 200 });
  const opacity = useMotionTo(target, { initialValue: target, duration: 300, nativeDriver: true });
  return (
    <View style={[amounts.length > 0 && style.withAmounts, containerStyle]}>
      <SimpleButtonView
        role="radio"
        aria-checked={isChosen}
        testID={`button-${title}`}
        containerStyle={[
          style.card,
          { backgroundColor: blend(chosen, style.resting.backgroundColor, style.selected.backgroundColor) },
        ]}
        onPress={() => onChange({ ...option, value: 1 })}
      >
        <ThemedText
          fontWeight="semibold"
          textStyle={[style.title, textStyle, { color: blend(chosen, style.resting.color, style.selected.color) }]}
        >
          {title}
        </ThemedText>
      </SimpleButtonView>
      {amounts.length > 0 && (
        <FoldView isOpen={isChosen} duration={300}>
          <Animated.View style={[style.amounts, { opacity }]}>
            {amounts.map((amount) => (
              <AmountField
                key={amount.id}
                amount={amount}
                title={title}
                style={style}
                localization={localization}
                onChange={(value) => onChange({ ...withAmount(option, amount, value), value: 1 })}
                // A phone keeps the keyboard open when another option is pressed.
                onBlur={() => isChosen && onChange({ ...option, focused: false })}
              />
            ))}
          </Animated.View>
        </FoldView>
      )}
    </View>
  );
});
