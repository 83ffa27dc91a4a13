import { useEffect } from 'react';
import { type TextStyle, View, type ViewStyle } from 'react-native';
import { AppConfig } from '#/App/AppConfig';
import type { Id } from '#/App/Data/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { parseString } from '#/Core/Frame/Helpers/serverTexts';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import type { Size } from '#/Core/Frame/Theme/screen';
import { PressableButtonView } from '#/Core/Presentation/Components/Buttons/PressableButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { RefreshView } from '#/Core/Presentation/Components/Scrolling/RefreshView';
import { HTMLView } from '#/Core/Presentation/Components/Texts/Html/HTMLView';
import { H2View, H6View, ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import { getPictureStyle, PictureHeaderView } from '#/Core/Presentation/Navigation/ScreenFrame/PictureHeaderView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import { IClassEventDetailsScreenViewModelType, type IClassEventDetailsScreenViewModel } from './types';

const centered: TextStyle = { textAlign: 'center' };

const getStyle = (_theme: StyleTheme, media: MediaQuery, window: Size) => {
  return {
    wrapper: { flexGrow: 1, alignItems: 'center' } as ViewStyle,
    container: { width: '100%', maxWidth: 700, flexGrow: 1 } as ViewStyle,
    image: getPictureStyle(media, window),
    header: {} as ViewStyle,
    body: {} as ViewStyle,
    title: { ...centered, marginBottom: 4 },
    subtitle: { ...centered, marginBottom: 20 },
    cardsContainer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' } as ViewStyle,
    card: { alignItems: 'center', maxWidth: '100%', padding: 10, ...media.sm({ maxWidth: 150 }) } as ViewStyle,
    cardImage: { width: 24, height: 24, marginBottom: 8 } as ViewStyle,
    cardTitle: centered,
    actions: { marginTop: 20 } as ViewStyle,
    interactions: { flexDirection: 'row', justifyContent: 'center' } as ViewStyle,
    interaction: { flexGrow: 1, flexShrink: 1, maxWidth: 400 } as ViewStyle,
    interactionSubtitle: { ...centered, marginTop: 10, marginBottom: 0 },
    caption: { ...centered, marginTop: 20, marginBottom: 0 },
    details: { marginTop: 30 } as ViewStyle,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  route: { params?: { id?: Id } };
  viewModel: IClassEventDetailsScreenViewModel;
}

const { classEventDetails } = AppConfiguration.ComponentNames;

export const ClassEventDetailsScreenComponent = appView(classEventDetails, getStyle, {
  viewModel: IClassEventDetailsScreenViewModelType,
})(({ navigation, route, viewModel, style, assets, localization }: Props) => {
  const id = route.params?.id ?? '';
  const { event, loading, refreshing, error, defaultDatetimeFormatting } = viewModel.viewData;
  useEffect(() => viewModel.getClassEvent(id), [viewModel, id]);

  const datetime_formatting = event?.datetime_formatting ?? defaultDatetimeFormatting;
  const fill = (text?: string) => parseString(text, event?.placeholders, { datetime_formatting });
  const { scheme } = getColorScheme().value;
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={AppConfig.moduleName}
      componentName={classEventDetails}
      title={fill(event?.title)}
      hideHeader
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      <AnimatedScrollView
        noShadow
        showsVerticalScrollIndicator={false}
        contentContainerStyle={style.wrapper}
        refreshControl={<RefreshView refreshing={refreshing} onRefresh={() => void viewModel.refresh(id)} />}
      >
        <View style={style.container}>
          <PictureHeaderView
            record={event}
            pictureStyle={style.image}
            headerStyle={style.header}
            onBack={viewModel.onDismiss}
          />
          {event && (
            <ContainerView containerStyle={style.body}>
              <H2View aria-level={1} textStyle={style.title}>
                {fill(event.title)}
              </H2View>
              <H6View role="none" textStyle={style.subtitle}>
                {event.author}
              </H6View>
              <View style={style.cardsContainer}>
                {event.badges.map((badge) => (
                  <View key={badge.id} style={style.card}>
                    <AnimatedImageView
                      image={assets.images?.[`${badge.id}_url`]}
                      color={scheme === 'dark' ? '#fff' : undefined}
                      removeSkeleton
                      resizeMode="contain"
                      containerStyle={style.cardImage}
                    />
                    <SmallView textStyle={style.cardTitle}>{badge.title}</SmallView>
                  </View>
                ))}
              </View>
              <View style={style.actions}>
                <View style={style.interactions}>
                  {event.interactions.map(({ type, action, text, subtitle, onPress }) => (
                    <View key={action} style={style.interaction}>
                      <PressableButtonView type={type} action={action} text={text} onPress={() => void onPress()} />
                      {!!subtitle && (
                        <ParagraphView textStyle={style.interactionSubtitle}>{fill(subtitle)}</ParagraphView>
                      )}
                    </View>
                  ))}
                </View>
              </View>
              {!!event.status && <ParagraphView textStyle={style.caption}>{fill(event.status)}</ParagraphView>}
              {!!event.description && (
                <View style={style.details}>
                  <H6View aria-level={2}>{localization.more_details || 'More Details'}</H6View>
                  <HTMLView value={fill(event.description)} />
                </View>
              )}
            </ContainerView>
          )}
        </View>
      </AnimatedScrollView>
    </BaseScreenComponent>
  );
});
