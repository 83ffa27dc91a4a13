import { StatusBar } from 'expo-status-bar';
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle, type ViewInstance } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { useRouteParams } from '#/Core/Frame/Navigation/useRouteParams';
import { getIsLandscape, getScreenOffset, type Size } from '#/Core/Frame/Theme/screen';
import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';
import { ErrorPopUpView } from '#/Core/Presentation/Navigation/PopUps/ErrorPopUpView';
import { useWayBack } from '#/Core/Presentation/Navigation/useWayBack';
import type { MediaId } from '#/MediaLibrary/types';
import { coverBelow } from '#/Platform/Focus/coverBelow';
import { focusHeading } from '#/Platform/Focus/focusHeading';
import { setInert } from '#/Platform/Focus/setInert';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { MediaLibraryRoutes } from '../MediaLibraryRoutes';
import { mediaView } from '../mediaView';
import { MediaPlayerComponent } from '../Player/MediaPlayerComponent';
import { ResizeMode } from '../Player/types';
import { AnimatedContainerView } from './AnimatedContainerView';
import { MediaPlayerHeaderView } from './MediaPlayerHeaderView';
import { MediaPlayerPanelView } from './MediaPlayerPanelView';
import {
  ICollapsableMediaPlayerViewModelType,
  type CollapsableMediaPlayerProps,
  type ICollapsableMediaPlayerViewModel,
} from './types';

/** In points. Larger letters may need more. */
const BAR_HEIGHT = 71;

/** A picture whose shape is so far from that of the player covers it. */
const UNLIKE = 200;

const getStyle = (
  _theme: StyleTheme,
  media: MediaQuery,
  _window: Size,
  { bottomOffset }: CollapsableMediaPlayerProps,
) => {
  const { bottom, ...sides } = getScreenOffset().value;
  // Without a tab bar the menu stands beside the player and keeps it away from the notch.
  const { left, right } = bottomOffset ? sides : { left: 0, right: 0 };
  const isLandscape = getIsLandscape().value;
  const radius = !isLandscape && media.sm({}) ? 20 : 0;
  const side: ViewStyle = isLandscape ? { paddingLeft: left + 20, paddingRight: right + 20 } : {};
  return {
    content: {
      flex: 1,
      overflow: 'hidden',
      backgroundColor: '#000',
      borderTopLeftRadius: radius,
      borderTopRightRadius: radius,
    } as ViewStyle,
    openContent: { borderBottomLeftRadius: radius, borderBottomRightRadius: radius } as ViewStyle,
    side,
    footer: { ...side, marginBottom: bottom } as ViewStyle,
    /** Where no tab bar keeps the bar away from the edge of the screen. */
    lowest: { paddingBottom: bottom } as ViewStyle,
  };
};

/** Plays a recording while the customer moves through the application: over all of its pages, or as a bar below them. */
export const CollapsableMediaPlayerComponent = mediaView(
  MediaLibraryConfiguration.ComponentNames.mediaPlayer,
  getStyle,
  { viewModel: ICollapsableMediaPlayerViewModelType },
)((
  props: CollapsableMediaPlayerProps & BoundProps<typeof getStyle> & { viewModel: ICollapsableMediaPlayerViewModel },
) => {
  const { viewModel, style, localization, bottomOffset = 0, maxHeight = 0, onCollapseHeight, onExpand } = props;
  const { media, interactions, secondaryInteractions, isOpen, isPlayed, playbackLoading, loading, error } =
    viewModel.viewData;
  const [{ id }] = useRouteParams<{ id?: MediaId }>(MediaLibraryRoutes.MediaPlayer);
  const window = useWindowDimensions();
  const [width, setWidth] = useState(0);
  const [barHeight, setBarHeight] = useState(BAR_HEIGHT);
  const layer = useRef<ViewInstance>(null);
  const player = useRef<ViewInstance>(null);

  useEffect(() => void viewModel.init(id), [viewModel, id]);

  const isShown = !!media;
  useEffect(() => {
    if (!isShown) return undefined;
    onCollapseHeight?.(barHeight);
    return () => onCollapseHeight?.(0);
  }, [isShown, barHeight, onCollapseHeight]);

  const isExpanded = isShown && isOpen;
  useEffect(() => {
    if (!isExpanded) return undefined;
    onExpand?.(true);
    return () => onExpand?.(false);
  }, [isExpanded, onExpand]);
  useWayBack(isExpanded ? viewModel.close : undefined, true);
  useLayoutEffect(() => (isExpanded ? coverBelow(layer.current!) : undefined), [isExpanded]);
  useLayoutEffect(() => {
    if (isShown) setInert(player.current!, !isExpanded);
  }, [isShown, isExpanded]);
  useEffect(() => {
    if (isExpanded) focusHeading(layer.current!);
  }, [isExpanded]);

  const header = useMemo(
    () => (
      <MediaPlayerHeaderView
        interactions={secondaryInteractions}
        onCollapsePress={viewModel.onToggle}
        onDismissPress={viewModel.onDismiss}
        containerStyle={style.side}
      />
    ),
    [secondaryInteractions, viewModel, style.side],
  );

  if (!media) return null;
  const isCovered = width >= 576 && Math.abs(width - maxHeight) > UNLIKE;
  return (
    <View
      ref={layer}
      role="region"
      aria-label={localization.player || 'Player'}
      style={[styles.layer, { bottom: isOpen ? 0 : bottomOffset }]}
    >
      <AnimatedContainerView
        height={maxHeight || window.height}
        marginBottom={bottomOffset}
        collapseHeight={barHeight}
        expanded={isOpen}
        onCollapse={viewModel.onToggle}
        onExpand={viewModel.onToggle}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <View style={[style.content, isOpen && style.openContent]}>
          <View ref={player} aria-hidden={!isOpen} style={styles.player}>
            <MediaPlayerComponent
              value={media}
              interactions={interactions}
              header={header}
              hideControls={!isOpen}
              imageResizeMode={isCovered ? ResizeMode.COVER : ResizeMode.CONTAIN}
              onRef={viewModel.setRef}
              onComponentRef={viewModel.setComponentRef}
              onSeek={viewModel.onSeek}
              onError={(failure) => viewModel.onError(failure, localization)}
              footerContainerStyle={style.footer}
            />
          </View>
          <MediaPlayerPanelView
            visible={!isOpen}
            loading={playbackLoading}
            isPlayed={isPlayed}
            title={media.title}
            description={media.description}
            onTogglePlay={() => void viewModel.onPlayPause().catch(reportError)}
            onOpenPress={viewModel.onToggle}
            onLayout={({ nativeEvent }) => setBarHeight(Math.max(BAR_HEIGHT, Math.ceil(nativeEvent.layout.height)))}
            containerStyle={[style.side, !bottomOffset && style.lowest]}
          />
        </View>
      </AnimatedContainerView>
      <LoadingPopUpView visible={isOpen && loading} />
      {!!error && <ErrorPopUpView visible description={error} onDismiss={viewModel.closeErrorPopUp} />}
      {isOpen && <StatusBar style="light" />}
    </View>
  );
});

const styles = StyleSheet.create({
  // Above the shadow of the tab bar, which on Android would lift that over the player.
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    elevation: 21,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  player: { flex: 1 },
});
