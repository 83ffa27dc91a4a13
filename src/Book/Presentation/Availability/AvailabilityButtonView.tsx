import type { TextStyle, ViewStyle } from 'react-native';
import type { ChoiceItem } from '#/Book/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { checkColorType } from '#/Core/Frame/Theme/colors';
import type { Size } from '#/Core/Frame/Theme/screen';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';

interface ButtonProps {
  value: ChoiceItem;
  /** Whether it is the picked one. */
  selected: boolean;
  /** In place of the price. */
  title?: string;
  /** Whether the time can be had at all. */
  available: boolean;
  disabled?: boolean;
  /** Not for this customer. */
  inactive?: boolean;
  /** Names the time as well. */
  'aria-label': string;
  onPress: (price: ChoiceItem) => void;
}

const getStyle = ({ colors }: StyleTheme, _media: MediaQuery, _window: Size, props: ButtonProps) => {
  const { inactive, available } = props;
  const secondary = colors?.secondary_color || '#2353af';
  const gray: ViewStyle = { backgroundColor: '#f0f3f7' };
  const grayText: TextStyle = { color: '#52657a' };
  return {
    container: {
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: 44,
      paddingVertical: 6,
      paddingHorizontal: 4,
      borderRadius: RADIUS,
      backgroundColor: '#fff',
      ...Shadow.level(inactive || !available ? 0 : 1),
    } as ViewStyle,
    title: { textAlign: 'center', color: colors?.text_color || '#394e66' } as TextStyle,
    selected: { backgroundColor: secondary } as ViewStyle,
    selected_text: { fontWeight: '600', color: checkColorType(secondary) === 'light' ? '#fff' : '#000' } as TextStyle,
    disbaled: gray,
    disabled_text: grayText,
    inactive: gray,
    inactive_text: grayText,
    unavailable: gray,
    unavailable_text: { ...grayText, fontSize: 12, lineHeight: 16 } as TextStyle,
    description: { textAlign: 'center', fontSize: 10, lineHeight: 14, fontWeight: '600' } as TextStyle,
    description_text: { color: colors?.primary_color || '#db007d' } as TextStyle,
  };
};

/** One price of a time. */
export const AvailabilityButtonView = bookView(
  BookConfiguration.ComponentNames.availabilityButton,
  getStyle,
)((props: ButtonProps & BoundProps<typeof getStyle>) => {
  const { value, selected, title, available, disabled, inactive, style } = props;
  const { description, display_price } = value;
  const text = [
    style.title,
    selected && style.selected_text,
    disabled && style.disabled_text,
    inactive && style.inactive_text,
    !available && style.unavailable_text,
  ];
  return (
    <SimpleButtonView
      role="radio"
      aria-checked={selected}
      aria-label={props['aria-label']}
      disabled={disabled || inactive || !available}
      // Its colours show that.
      disabledOpacity={1}
      containerStyle={[
        style.container,
        selected && style.selected,
        disabled && style.disbaled,
        inactive && style.inactive,
        !available && style.unavailable,
      ]}
      onPress={() => props.onPress(value)}
    >
      <SmallView textStyle={text}>{title || display_price}</SmallView>
      {description ? (
        <SmallView textStyle={[style.description, selected ? style.selected_text : style.description_text]}>
          {description}
        </SmallView>
      ) : null}
    </SimpleButtonView>
  );
});
