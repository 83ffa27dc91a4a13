/*
 * Plays a film over the whole screen and then leads on to the next step. The view model gives the
 * address; with one, the player is loaded late and a poster stands in until it arrives. Without an
 * address, or if the player fails to load, the screen closes at once. When the film ends, the
 * controls give way to a button. Closing, dismissing and putting away an error all run the same
 * `close`.
 */
import { StatusBar } from 'expo-status-bar';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { AppConfig } from '#/App/AppConfig';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getIsLandscape, getScreenOffset } from '#/Core/Frame/Theme/screen';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { useSteadyCallback } from '#/Core/Presentation/Components/Kit/useSteadyCallback';
import { HeaderView } from '#/Core/Presentation/Navigation/ScreenFrame/HeaderView';
import { ModalScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/ModalScreenView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { latePlayer, MediaPlayer, type MediaPlayback } from '#/MediaLibrary';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import { IIntroScreenViewModelType, type IIntroScreenViewModel } from './types';

/**
 * The container fills the window to its edges, so the header and controls add the screen's offsets
 * themselves. With a bottom offset of 34 the button stands 74 from the lower edge.
 */
const getStyle = () => {
  const { top, bottom, left, right } = getScreenOffset().value;
  return {
    /** An upright window is filled. In a wide one most of an upright film would be cut off. */
    fit: getIsLandscape().value ? ('contain' as const) : ('cover' as const),
    container: { flex: 1, backgroundColor: '#000' } as ViewStyle,
    header: { paddingTop: top, paddingLeft: left, paddingRight: right } as ViewStyle,
    controls: { marginBottom: bottom, marginLeft: left, marginRight: right } as ViewStyle,
    footer: { position: 'absolute', bottom: bottom + 40, alignSelf: 'center' } as ViewStyle,
    button: { minWidth: 200 } as ViewStyle,
    /** Of the button. */
    theme: {} as ViewStyle,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  viewModel: IIntroScreenViewModel;
}

const { intro } = AppConfiguration.ComponentNames;

/** The business's film for new customers, which fills the screen. */
export const IntroScreenComponent = appView(intro, getStyle, {
  viewModel: IIntroScreenViewModelType,
})(({ navigation, viewModel, style, assets, localization }: Props) => {
  const { uri, duration, loading, error } = viewModel.viewData;
  const [hasPlayer, setHasPlayer] = useState(false);
  // One flag for two things: it hides the player's controls and shows the button in their place.
  const [hideControls, setHideControls] = useState(false);
  // Kept apart from the view model's error, because it is the player in this view that reports it.
  const [playerError, setPlayerError] = useState('');
  // Empty until the player hands itself over in `onRef`; the poster can be closed before that.
  const playback = useRef<MediaPlayback>(null);

  // The effect below depends on this function, so it must stay the same one between draws; a new
  // one each time would load or close again. The film is paused first so that it does not play on
  // behind a slow next step, and a failed pause is ignored because leaving matters more.
  const close = useSteadyCallback(() => {
    setPlayerError('');
    // The next step may have to load.
    playback.current?.pause().catch(() => undefined);
    void viewModel.close();
  });
  useEffect(() => {
    // Only a player that fails to load closes the screen unasked. A film that breaks later goes
    // through `onError`, and the customer reads a message first.
    if (uri) latePlayer.load().then(() => setHasPlayer(true), close);
    else close();
  }, [uri, close]);

  const { intro_url, logo_url } = assets.images ?? {};
  // An empty address counts as none, so the logo takes over then too.
  const poster = (intro_url || logo_url) as string | undefined;
  const { author = '' } = localization;
  // The player gets the same object until one of the listed values changes. Turning the window may
  // change `style.fit` from 'cover' to 'contain', and then the object is rebuilt.
  const value = useMemo(
    () => ({
      id: 'intro',
      title: 'Intro',
      author,
      url: uri,
      duration,
      type: 'video' as const,
      mime_type: 'video/mp4',
      list_image_url: poster,
      background_image_url: poster,
      background_image_resize_mode: style.fit,
    }),
    [author, uri, duration, poster, style.fit],
  );
  // Used by the player and by the poster alike, so there is a way out before the film has loaded.
  // The frame's own header is hidden in its favour.
  const header = (
    <HeaderView reverseHeader isDismissButton tintColor="#fff" containerStyle={style.header} onBack={close} />
  );
  // The player's message comes before the view model's. Putting either away runs `close`, so after
  // a failed next step this is also the way to try again.
  return (
    <ModalScreenView
      navigation={navigation}
      moduleName={AppConfig.moduleName}
      componentName={intro}
      heading={localization.title || 'Intro'}
      hideHeader
      loading={loading}
      errorPopUp={playerError || error}
      onErrorDismiss={close}
      onDismiss={close}
    >
      <StatusBar style="light" />
      <View style={style.container}>
        {hasPlayer ? (
          <MediaPlayer
            value={value}
            header={header}
            hideContent
            resizeMode={style.fit}
            hideControls={hideControls}
            footerContainerStyle={style.controls}
            onRef={(player) => {
              // Kept for `close`, which needs it to pause the film.
              playback.current = player;
              player.onFinish(() => setHideControls(true));
            }}
            onError={() => setPlayerError(localization.film_failed || 'The film can’t be played at the moment.')}
          />
        ) : (
          <>
            <AnimatedImageView
              image={poster}
              resizeMode={style.fit}
              removeSkeleton
              containerStyle={StyleSheet.absoluteFill}
            />
            {header}
          </>
        )}
        {hideControls && (
          <PrimaryButtonView
            light
            text={localization.button_title || localization.get_started || 'Get started'}
            wrapperStyle={[style.footer, style.button]}
            containerStyle={style.theme}
            onPress={() => void viewModel.getStarted()}
          />
        )}
      </View>
    </ModalScreenView>
  );
});
