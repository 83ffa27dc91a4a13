import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { hasAnswer } from '#/Book/Data/Choices/choiceItems';
import type { ChoiceItem } from '#/Book/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { checkColorType, getPageColors } from '#/Core/Frame/Theme/colors';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { readWords } from '#/Core/Presentation/Components/Texts/Html/parseHtml';
import { H6View, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { HeaderButtonView } from '#/Core/Presentation/Navigation/ScreenFrame/HeaderButtonView';
import { PressArea } from '#/Platform/Press/PressArea';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { DetailsModalView } from '../DetailsModalView';
import { MarkupView } from '../MarkupView';
import { toggle } from './changeItem';

const getStyle = ({ colors }: StyleTheme, media: MediaQuery) => {
  const primary = colors?.primary_color || 'rgb(219, 0, 125)';
  const title: TextStyle = { fontSize: 16, lineHeight: 22, marginBottom: 4 };
  return {
    /** Two beside each other on phones. */
    container: { width: '48%', ...media.sm({ width: 200 }) } as ViewStyle,
    card: { flexGrow: 1 } as ViewStyle,
    body: { alignItems: 'center', paddingHorizontal: 12, paddingVertical: 20 } as ViewStyle,
    image: { width: 65, height: 65, borderRadius: 33, overflow: 'hidden', marginBottom: 12 } as ViewStyle,
    title: { ...title, textAlign: 'center' } as TextStyle,
    facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 } as ViewStyle,
    centered: { justifyContent: 'center' } as ViewStyle,
    selected: { backgroundColor: primary } as ViewStyle,
    selectedText: { color: checkColorType(primary) === 'dark' ? '#000' : '#fff' },
    info: { position: 'absolute', top: 10, right: 10 } as ViewStyle,
    infoIcon: { color: getPageColors(getColorScheme().value).accent },
    header: { alignItems: 'flex-end', marginBottom: 12 } as ViewStyle,
    details: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 20 } as ViewStyle,
    detailsImage: { width: 150, height: 150, borderRadius: 75, overflow: 'hidden' } as ViewStyle,
    detailsText: { flexGrow: 1, flexShrink: 1, minWidth: 130 } as ViewStyle,
    detailsTitle: title,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  value: ChoiceItem;
  /** Gets a copy of the item that is picked or dropped. */
  onPress?: (item: ChoiceItem) => void;
}

/** A professional who can be asked for. */
export const PickUnitRadioView = bookView(
  BookConfiguration.ComponentNames.pickUnitRadio,
  getStyle,
)(({ value: item, onPress, style, localization }: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  const isPicked = hasAnswer(item);
  const title = item.title || '&nbsp;';
  const name = readWords(title);
  const color = isPicked ? style.selectedText : undefined;
  const press = () => {
    onPress?.(toggle(item));
    setIsOpen(false);
  };
  return (
    <View style={style.container}>
      <PressArea
        role={item.type === 'radio' ? 'radio' : 'checkbox'}
        aria-checked={isPicked}
        aria-label={name}
        testID={`choice-item-${name}`}
        style={style.card}
        onPress={press}
      >
        <CardView containerStyles={[style.card, isPicked && style.selected]} bodyStyles={style.body}>
          <AnimatedImageView image={item.image_url} resizeMode="cover" containerStyle={style.image} />
          <MarkupView element="p" style={{ ...style.title, ...color }}>
            {title}
          </MarkupView>
          <Facts item={item} color={color} style={[style.facts, style.centered]} />
        </CardView>
      </PressArea>
      <View style={style.info}>
        <HeaderButtonView
          forceShow
          image={null}
          icon="kq-info-circle"
          aria-label={`${localization.information || 'Information'}: ${name}`}
          tintColor={(color ?? style.infoIcon).color}
          containerStyle={atEdge}
          onPress={() => setIsOpen(true)}
        />
      </View>
      <DetailsModalView
        aria-label={name}
        visible={isOpen}
        footer={<PrimaryButtonView text={localization.pick_unit || 'Pick Unit'} onPress={press} />}
      >
        <View style={style.header}>
          <HeaderButtonView forceShow isDismissButton containerStyle={atEdge} onPress={() => setIsOpen(false)} />
        </View>
        <View style={style.details}>
          <AnimatedImageView image={item.image_url} resizeMode="cover" containerStyle={style.detailsImage} />
          <View style={style.detailsText}>
            <MarkupView element="p" style={style.detailsTitle}>
              {title}
            </MarkupView>
            <Facts item={item} style={style.facts} />
          </View>
        </View>
      </DetailsModalView>
    </View>
  );
});

const atEdge: ViewStyle = { marginRight: 0 };

interface FactsProps {
  item: ChoiceItem;
  color?: TextStyle;
  style: StyleProp<ViewStyle>;
}

function Facts({ item: { payload }, color, style }: FactsProps) {
  const rating = payload?.stats?.rating;
  return (
    <View style={style}>
      {payload?.gender ? <SmallView textStyle={color}>{payload.gender}</SmallView> : null}
      {rating === undefined ? null : (
        <View style={styles.rating}>
          <IconComponent name="kq-rating" size={14} color="#fc0" />
          <H6View role="none" textStyle={[styles.number, color]}>
            {rating}
          </H6View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rating: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  number: { marginBottom: 0 },
});
