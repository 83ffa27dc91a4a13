import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { LIGHT, ThemeContext, useColorSchemeContext } from '#/Core/Frame/Theme/ThemeContext';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { BoldView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { MarkupView } from '../MarkupView';
import { IBenefitsSectionViewModelType, type IBenefitsSectionViewModel } from './types';

const centred: TextStyle = { textAlign: 'center' };

const getStyle = (_theme: StyleTheme, media: MediaQuery) => {
  const { background, background_gradient } = getColorScheme().value.colors;
  return {
    container: { paddingTop: 100, paddingHorizontal: 20, overflow: 'hidden' } as ViewStyle,
    background: StyleSheet.absoluteFill as ViewStyle,
    /** The page's own ground reaches into the section, unless it changes its colour on the way down. */
    band: {
      display: 'none',
      position: 'absolute',
      top: -70,
      left: -100,
      right: -100,
      height: 100,
      backgroundColor: background,
      ...(!background_gradient && media.sm({ display: 'flex' })),
    } as ViewStyle,
    title: { ...centred, marginBottom: 25 } as TextStyle,
    description: { ...centred, fontSize: 20, marginBottom: 40 } as TextStyle,
    items: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' } as ViewStyle,
    item: {
      width: '100%',
      maxWidth: 380,
      alignItems: 'center',
      paddingVertical: 20,
      paddingHorizontal: 50,
    } as ViewStyle,
    itemImage: { width: 55, height: 55, marginBottom: 30 } as ViewStyle,
    itemTitle: { ...centred, fontSize: 16, lineHeight: 23, marginBottom: 12 } as TextStyle,
    itemDescription: { ...centred, fontSize: 16, lineHeight: 23 } as TextStyle,
    credit: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 5,
      marginTop: 80,
      marginBottom: 120,
    } as ViewStyle,
    creditLogo: { width: 120, height: 40 } as ViewStyle,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  viewModel: IBenefitsSectionViewModel;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Why to book here, and who makes it possible. */
export const BenefitsSectionComponent = bookView(BookConfiguration.ComponentNames.benefitsSection, getStyle, {
  viewModel: IBenefitsSectionViewModelType,
})(({ viewModel, containerStyle, style }: Props) => {
  const { value } = viewModel.viewData;
  const around = useColorSchemeContext();
  if (!value) return null;
  const { background_url, title, subtitle, items = [], automated_by, automated_by_logo } = value;
  return (
    // The picture is the same in the dark look.
    <ThemeContext.Provider value={background_url ? LIGHT : around}>
      <View style={[style.container, containerStyle]}>
        <AnimatedImageView image={background_url} resizeMode="cover" removeSkeleton containerStyle={style.background} />
        <View style={style.band} />
        {title ? (
          <MarkupView element="h2" style={style.title}>
            {title}
          </MarkupView>
        ) : null}
        {subtitle ? (
          <MarkupView element="p" style={style.description}>
            {subtitle}
          </MarkupView>
        ) : null}
        <View style={style.items}>
          {items.map((item) => (
            <View key={[item.image_url, item.title].join()} style={style.item}>
              <AnimatedImageView image={item.image_url} resizeMode="cover" containerStyle={style.itemImage} />
              {item.title ? <BoldView textStyle={style.itemTitle}>{item.title}</BoldView> : null}
              {item.description ? <SmallView textStyle={style.itemDescription}>{item.description}</SmallView> : null}
            </View>
          ))}
        </View>
        <View style={style.credit}>
          <SmallView>{automated_by}</SmallView>
          {automated_by_logo ? (
            <AnimatedImageView image={automated_by_logo} containerStyle={style.creditLogo} />
          ) : (
            <BoldView>Halvern</BoldView>
          )}
        </View>
      </View>
    </ThemeContext.Provider>
  );
});
