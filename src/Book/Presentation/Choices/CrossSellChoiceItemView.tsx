import { type ReactNode, useState } from 'react';
import { type TextStyle, View, type ViewStyle } from 'react-native';
import { hasAnswer } from '#/Book/Data/Choices/choiceItems';
import type { ChoiceItem } from '#/Book/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { checkColorType } from '#/Core/Frame/Theme/colors';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { SecondaryButtonView } from '#/Core/Presentation/Components/Buttons/SecondaryButtonView';
import { TertiaryButtonView } from '#/Core/Presentation/Components/Buttons/TertiaryButtonView';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { HTMLView } from '#/Core/Presentation/Components/Texts/Html/HTMLView';
import { readWords } from '#/Core/Presentation/Components/Texts/Html/parseHtml';
import { H5View, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/Press/PressArea';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { DetailsModalView } from '../DetailsModalView';
import { MarkupView } from '../MarkupView';
import { toggle } from './changeItem';

const getStyle = ({ colors }: StyleTheme, media: MediaQuery) => {
  const primary = colors?.primary_color || 'rgb(219, 0, 125)';
  return {
    container: { width: '100%', ...media.sm({ width: 200, minHeight: 290 }) } as ViewStyle,
    card: { flexGrow: 1 } as ViewStyle,
    selected: { backgroundColor: primary } as ViewStyle,
    selectedText: { color: checkColorType(primary) === 'dark' ? '#000' : '#fff' } as TextStyle,
    image: {
      height: 110,
      overflow: 'hidden',
      borderTopLeftRadius: RADIUS,
      borderTopRightRadius: RADIUS,
    } as ViewStyle,
    body: { flexGrow: 1, paddingHorizontal: 16, paddingVertical: 16 } as ViewStyle,
    title: { fontSize: 16, lineHeight: 22, marginBottom: 4, textAlign: 'center' } as TextStyle,
    description: { marginBottom: 12, textAlign: 'center' } as TextStyle,
    price: { marginTop: 'auto', marginBottom: 0, textAlign: 'center' } as TextStyle,
    footer: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'center',
      columnGap: 8,
      marginTop: 12,
      // "Remove" is wider than "Add": beside each other they would not always fit, and the card would change its height.
      ...media.sm({ flexDirection: 'column', flexWrap: 'nowrap' }),
    } as ViewStyle,
    priceRow: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: 10,
      marginTop: 20,
    } as ViewStyle,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  value: ChoiceItem;
  /** Gets a copy of the item that is picked or dropped. */
  onPress?: (item: ChoiceItem) => void;
}

/** Something to book besides. A radio is pressed as a whole; all others have a button, and details where the studio has any. */
export const CrossSellChoiceItemView = bookView(
  BookConfiguration.ComponentNames.crossSellChoiceItem,
  getStyle,
)(({ value: item, onPress, style, localization }: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  const { title, description, display_price: price } = item;
  const details = item.customize?.obf_additional_info;
  const name = readWords(title ?? '');
  const isPicked = hasAnswer(item);
  const press = () => {
    onPress?.(toggle(item));
    setIsOpen(false);
  };
  const draw = (color?: TextStyle, footer?: ReactNode) => (
    <CardView
      header={() => <AnimatedImageView image={item.image_url} resizeMode="cover" containerStyle={style.image} />}
      containerStyles={[style.card, color && style.selected]}
      bodyStyles={style.body}
    >
      {/* Cards beside each other keep their lines at the same height. */}
      <MarkupView element="h2" style={{ ...style.title, ...color }}>
        {title || '&nbsp;'}
      </MarkupView>
      <SmallView textStyle={[style.description, color]}>{description || ' '}</SmallView>
      <H5View role="none" textStyle={[style.price, color]}>
        {price || ' '}
      </H5View>
      {footer}
    </CardView>
  );

  if (item.type === 'radio') {
    return (
      <PressArea role="radio" aria-checked={isPicked} aria-label={name} style={style.container} onPress={press}>
        {draw(isPicked ? style.selectedText : undefined)}
      </PressArea>
    );
  }
  const text: string = isPicked ? localization.remove || 'Remove' : localization.add || 'Add';
  const button = {
    ...small,
    text,
    'aria-label': `${text}: ${name}`,
    iconLeft: isPicked ? undefined : 'kq-plus',
    onPress: press,
  };
  return (
    <View style={style.container}>
      {draw(
        undefined,
        <View style={style.footer}>
          <SecondaryButtonView {...button} />
          {details ? (
            <TertiaryButtonView
              {...small}
              text={localization.details || 'Details'}
              aria-label={`${localization.details || 'Details'}: ${name}`}
              onPress={() => setIsOpen(true)}
            />
          ) : null}
        </View>,
      )}
      <DetailsModalView
        aria-label={name}
        visible={isOpen}
        footer={
          <>
            <PrimaryButtonView {...button} />
            <TertiaryButtonView
              {...small}
              text={localization.no_thanks || 'No, thanks'}
              onPress={() => setIsOpen(false)}
            />
          </>
        }
      >
        <HTMLView value={`<div><p style="marginBottom: 0px;">${details}</p></div>`} />
        <View style={style.priceRow}>
          <H5View>{localization.service_price || 'Service price'}</H5View>
          <H5View role="none">{price || '0'}</H5View>
        </View>
      </DetailsModalView>
    </View>
  );
});

const small = { size: 'sm' } as const;
