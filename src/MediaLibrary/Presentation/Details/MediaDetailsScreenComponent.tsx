/*
 * Draws the details of one recording: picture, title, author, duration, a play button and a longer
 * HTML text. The id comes in with the route, a layout effect hands it to the view model, and what
 * the view model then puts into `viewData` fills the screen. The button, the pull to refresh and
 * the back control call the view model's functions, so the component holds no state of its own.
 * Until the recording is there, `media` is null and each text has to cope with that.
 */
import { useLayoutEffect } from 'react';
import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getIsLandscape, type Size } from '#/Core/Frame/Theme/screen';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { RefreshView } from '#/Core/Presentation/Components/Scrolling/RefreshView';
import { HTMLView } from '#/Core/Presentation/Components/Texts/Html/HTMLView';
import { H2View, H6View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import { getPictureStyle, PictureHeaderView } from '#/Core/Presentation/Navigation/ScreenFrame/PictureHeaderView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { secondsToHours } from '#/MediaLibrary/durations';
import { MediaLibraryConfig } from '#/MediaLibrary/MediaLibraryConfig';
import type { MediaId } from '#/MediaLibrary/types';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';
import { IMediaDetailsScreenViewModelType, type IMediaDetailsScreenViewModel } from './types';

/**
 * Shared by title and author. The duration spreads it first and then sets its own `marginBottom`
 * of 0; with the spread last, the 10 would win.
 */
const centered: TextStyle = { textAlign: 'center', marginBottom: 10 };

/**
 * Only the picture depends on the media query and the window. The container loses its top padding
 * when the device is not in landscape; in landscape the empty object leaves the padding of
 * `ContainerView` as it is. The action may grow up to 500: in a row 400 wide it gets 400 - 2 * 20
 * = 360, in one 1000 wide it stops at 500 and `justifyContent` centres it.
 */
const getStyle = (_theme: StyleTheme, media: MediaQuery, window: Size) => ({
  image: getPictureStyle(media, window),
  header: {} as ViewStyle,
  container: getIsLandscape().value ? {} : ({ paddingTop: 0 } as ViewStyle),
  headerContainer: { paddingTop: 20, paddingHorizontal: 20 } as ViewStyle,
  title: centered,
  author: centered,
  duration: { ...centered, marginBottom: 0 },
  actions: { flexDirection: 'row', justifyContent: 'center', padding: 20 } as ViewStyle,
  action: { flexGrow: 1, flexShrink: 1, maxWidth: 500 } as ViewStyle,
  body: { padding: 20 } as ViewStyle,
  bodyTitle: { marginBottom: 10 } as TextStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  /**
   * Both `params` and `id` may be missing, so the component needs a fallback before it calls the
   * view model.
   */
  route: { params?: { id?: MediaId } };
  viewModel: IMediaDetailsScreenViewModel;
}

/**
 * The same name goes to `mediaView` and to the screen frame, so that both are addressed alike.
 */
const { mediaDetails } = MediaLibraryConfiguration.ComponentNames;

/** What a recording is about, before it plays. */
export const MediaDetailsScreenComponent = mediaView(mediaDetails, getStyle, {
  viewModel: IMediaDetailsScreenViewModelType,
})(({ navigation, route, viewModel, style, localization }: Props) => {
  // With the fallback, `getMedia` and `refresh` get a defined id even from a route without
  // parameters.
  const id = route.params?.id ?? '';
  // Three flags for three places: `loading` goes to the screen frame, `refreshing` to the pull
  // control and `media_loading` to the play button alone. Opening the player therefore shows on
  // the button and does not set the frame's `loading`.
  const { media, isPlayed, media_loading, loading, refreshing, error } = viewModel.viewData;
  // Before the first drawing shows: what is held is there at once.
  useLayoutEffect(() => viewModel.getMedia(id), [viewModel, id]);
  // The handlers are passed without their object, which works because the view model defines them
  // as arrow functions. Texts fall back with `||` rather than `??`, so a configured text that is
  // empty gives way to the English one too.
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={MediaLibraryConfig.moduleName}
      componentName={mediaDetails}
      title={media?.title}
      hideHeader
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      <AnimatedScrollView
        noShadow
        refreshControl={<RefreshView refreshing={refreshing} onRefresh={() => void viewModel.refresh(id)} />}
      >
        <PictureHeaderView
          record={media}
          pictureStyle={style.image}
          headerStyle={style.header}
          onBack={viewModel.onDismiss}
        />
        <ContainerView removePaddingHorizontal containerStyle={style.container}>
          <View style={style.headerContainer}>
            {!!media?.title && (
              <H2View aria-level={1} textStyle={style.title}>
                {media.title}
              </H2View>
            )}
            {!!media?.author && (
              <H6View role="none" textStyle={style.author}>
                {media.author}
              </H6View>
            )}
            <ParagraphView textStyle={style.duration}>{secondsToHours(media?.duration)}</ParagraphView>
          </View>
          <View style={style.actions}>
            <View style={style.action}>
              <PrimaryButtonView
                text={isPlayed ? localization.pause || 'Pause' : localization.play || 'Play'}
                iconLeft={isPlayed ? 'pause' : 'play'}
                loading={media_loading}
                onPress={() => void viewModel.toggleMedia()}
              />
            </View>
          </View>
          <View style={style.body}>
            <H6View aria-level={2} textStyle={style.bodyTitle}>
              {localization.more_details || 'More Details'}
            </H6View>
            <HTMLView value={`<span>${media?.details ?? ''}</span>`} />
          </View>
        </ContainerView>
      </AnimatedScrollView>
    </BaseScreenComponent>
  );
});
