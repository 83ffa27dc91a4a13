import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { checkColorType } from '#/Core/Frame/Theme/colors';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { UnderlineButtonView } from '#/Core/Presentation/Components/Buttons/UnderlineButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { PressArea } from '#/Platform/Press/PressArea';

export const sectionRowStyle = {
  container: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: RADIUS,
    backgroundColor: '#f0f3f7',
  } as ViewStyle,
  // With less room the button goes below it: a phone number stays on one line.
  record: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    minWidth: '70%',
  } as ViewStyle,
  icon: { width: 16, height: 16 } as ViewStyle,
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 0, fontSize: 16, lineHeight: 22 } as TextStyle,
  btn: { marginLeft: 'auto' } as ViewStyle,
};

interface Props extends BoundProps<typeof sectionRowStyle> {
  /** The default one. */
  isActive: boolean;
  title: string;
  containerStyle?: ViewStyle;
  /** The pin has been pressed, which makes it that one. */
  onUpdate: () => void;
  onDelete: () => void;
}

/**
 * One of several records that the customer has, such as an address or a card: the pin makes it the default one. Each module
 * binds it under the name that its configuration has for it.
 */
export function SectionRow(props: Props) {
  const { isActive, title, onUpdate, onDelete, style, assets, localization } = props;
  const container = StyleSheet.flatten([style.container, props.containerStyle]);
  const light = checkColorType(container?.backgroundColor as string) === 'light';
  const remove: string = localization.delete || 'Delete';
  return (
    <View style={container}>
      <View style={style.record}>
        <PressArea
          role="radio"
          aria-checked={isActive}
          aria-label={`${localization.default || 'Default'}: ${title}`}
          hitSlop={14}
          onPress={onUpdate}
        >
          <AnimatedImageView
            image={assets.images?.pin_icon}
            icon="kq-pinned-deafult-choosed"
            color={isActive ? '#1C4598' : '#879AAF'}
            containerStyle={style.icon}
          />
        </PressArea>
        <ThemedText light={light} textStyle={style.text}>
          {title}
        </ThemedText>
      </View>
      <UnderlineButtonView
        light={light}
        text={remove}
        aria-label={`${remove}: ${title}`}
        // The row is bright in a dark look too, where the studio may have chosen a bright colour for links.
        color={light ? undefined : '#52657a'}
        wrapperStyle={style.btn}
        onPress={onDelete}
      />
    </View>
  );
}
