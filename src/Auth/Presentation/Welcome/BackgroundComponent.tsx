/*
 * Lays the picture over the film, so that the film can load unseen. The picture starts fully
 * opaque and fades only when `FilmView` calls `onLoad`; with no address, with `disabledVideo`, or
 * with a film that never loads, it stays.
 */
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { useAnimation } from '#/Core/Presentation/Components/Motion/useAnimation';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { FilmView } from './FilmView';
import { IBackgroundViewModelType, type IBackgroundViewModel } from './types';

interface BackgroundProps {
  /** The picture alone. */
  disabledVideo?: boolean;
}

const style = {
  container: { position: 'absolute', inset: 0, overflow: 'hidden' } as ViewStyle,
  content: { width: '100%', height: '100%' } as ViewStyle,
  video: { height: '100%' } as ViewStyle,
};

/** Fills what it is placed in with the business's picture, which gives way to its film as soon as that can be seen. */
export const BackgroundComponent = authView(AuthConfiguration.ComponentNames.background, style, {
  viewModel: IBackgroundViewModelType,
})((props: BackgroundProps & BoundProps<typeof style> & { viewModel: IBackgroundViewModel }) => {
  // Also serves as the key of `FilmView`, which keeps one player and releases it when its address
  // changes. Without the key a new address would be loaded into a released player.
  const { video_url } = props.viewModel.viewData;
  // Once the film has loaded, the picture waits 200 ms and fades for 150, so it is gone after
  // about 350.
  const [opacity, fade] = useAnimation({ initialValue: 1, duration: 150, delay: 200 });
  const picture = props.assets.images?.background_url;
  return (
    <View style={props.style.container}>
      {!props.disabledVideo && !!video_url && (
        <View style={StyleSheet.absoluteFill}>
          <FilmView key={video_url} uri={video_url} style={props.style.video} onLoad={() => void fade(0)} />
        </View>
      )}
      <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
        {!!picture && (
          <AnimatedImageView image={picture} resizeMode="cover" removeSkeleton containerStyle={props.style.content} />
        )}
      </Animated.View>
    </View>
  );
});
