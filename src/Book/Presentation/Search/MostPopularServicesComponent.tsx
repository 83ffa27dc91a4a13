import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { BookableService } from '#/Book/types';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getContentColor } from '#/Core/Frame/Theme/colors';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { BoldView, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { IMostPopularServicesViewModelType, type IMostPopularServicesViewModel } from './types';

const getStyle = ({ colors }: StyleTheme) => {
  const ground = colors?.background_color || getColorScheme().value.colors.background;
  return {
    container: { marginTop: 30, gap: 14 } as ViewStyle,
    title: { textAlign: 'center' } as TextStyle,
    content: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 } as ViewStyle,
    item: {
      justifyContent: 'center',
      maxWidth: '100%',
      minHeight: 44,
      paddingVertical: 8,
      paddingHorizontal: 18,
      borderWidth: 1,
      borderColor: colors?.secondary_color || '#1155cc',
      borderRadius: 100,
      backgroundColor: ground,
    } as ViewStyle,
    text: { marginBottom: 0, textAlign: 'center', color: getContentColor(ground, colors?.text_color) } as TextStyle,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  onPress?: (service: BookableService) => void;
  viewModel: IMostPopularServicesViewModel;
}

const capitalise = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** What others book most, to be picked without a search. */
export const MostPopularServicesComponent = bookView(BookConfiguration.ComponentNames.mostPopularServices, getStyle, {
  viewModel: IMostPopularServicesViewModelType,
})(({ viewModel, onPress, style, localization }: Props) => {
  const { title } = viewModel.viewData;
  const services = viewModel.viewData.services.filter(({ type }) => type === 'service');
  if (services.length === 0) return null;
  return (
    <View style={style.container}>
      <BoldView textStyle={style.title}>
        {title
          ? `- ${capitalise(String(title))} -`
          : localization.title || localization.popular_services || '- Popular services -'}
      </BoldView>
      <View style={style.content}>
        {services.map((service) => (
          <SimpleButtonView key={service.id} containerStyle={style.item} onPress={() => onPress?.(service)}>
            <ParagraphView textStyle={style.text}>{service.title}</ParagraphView>
          </SimpleButtonView>
        ))}
      </View>
    </View>
  );
});
