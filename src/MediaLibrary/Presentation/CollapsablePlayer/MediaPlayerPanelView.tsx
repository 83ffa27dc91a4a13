import {
  ActivityIndicator,
  Animated,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getContentColor } from '#/Core/Frame/Theme/colors';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { Ground } from '#/Core/Presentation/Components/Kit/Ground';
import { useFading } from '#/Core/Presentation/Components/Overlays/useFading';
import { H6View, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';
import { getName, getPicture } from '../Player/interactionLooks';

interface PanelProps {
  visible: boolean;
  loading: boolean;
  isPlayed: boolean;
  title?: string;
  description?: string;
  onTogglePlay: () => unknown;
  onOpenPress: () => unknown;
  onLayout?: ViewProps['onLayout'];
  containerStyle?: StyleProp<ViewStyle>;
}

const button: ViewStyle = { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' };

/** The player behind the bar is black or a picture, and neither may make the bar look disabled or hard to read. */
const grounds = {
  light: { backgroundColor: 'rgba(255, 255, 255, 0.94)', borderTopColor: 'rgba(0, 0, 0, 0.2)' },
  dark: { backgroundColor: 'rgba(24, 24, 24, 0.8)', borderTopColor: 'rgba(255, 255, 255, 0.2)' },
};

const getStyle = () => ({
  wrapper: { position: 'absolute', top: 0, left: 0, right: 0 } as ViewStyle,
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 71,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    ...grounds[getColorScheme().value.scheme === 'dark' ? 'dark' : 'light'],
  } as ViewStyle,
  button,
  texts: { flexGrow: 1, flexShrink: 1, minHeight: 44, justifyContent: 'center', paddingHorizontal: 10 } as ViewStyle,
  title: { marginBottom: 0 } as TextStyle,
  playImage: { width: 25, height: 25 } as ViewStyle,
  image: { width: 15, height: 15 } as ViewStyle,
});

/** The bar of the collapsed player. */
export const MediaPlayerPanelView = mediaView(
  MediaLibraryConfiguration.ComponentNames.mediaPlayerPanel,
  getStyle,
)((props: PanelProps & BoundProps<typeof getStyle>) => {
  const { style: styles, assets, localization, title, description, onOpenPress } = props;
  const opacity = useFading(props.visible, 100);
  const toggle = { action: props.isPlayed ? 'pause' : 'play' };
  const expand = { action: 'expand' };
  const color = getContentColor(styles.container.backgroundColor as string, undefined, '#000');
  return (
    opacity && (
      <Animated.View style={[styles.wrapper, { opacity }]} onLayout={props.onLayout}>
        <Ground style={[styles.container, props.containerStyle]}>
          <SimpleButtonView
            aria-label={getName(toggle, localization)}
            aria-busy={props.loading}
            containerStyle={styles.button}
            onPress={props.onTogglePlay}
          >
            {props.loading ? (
              <ActivityIndicator aria-hidden color={color} />
            ) : (
              <AnimatedImageView
                {...getPicture(toggle, assets.images)}
                removeSkeleton
                color={color}
                containerStyle={styles.playImage}
              />
            )}
          </SimpleButtonView>
          <SimpleButtonView containerStyle={styles.texts} onPress={onOpenPress}>
            <H6View role="none" numberOfLines={1} ellipsizeMode="tail" textStyle={styles.title}>
              {title}
            </H6View>
            {!!description && (
              <SmallView numberOfLines={1} ellipsizeMode="tail">
                {description}
              </SmallView>
            )}
          </SimpleButtonView>
          <SimpleButtonView
            aria-label={getName(expand, localization)}
            containerStyle={styles.button}
            onPress={onOpenPress}
          >
            <AnimatedImageView
              {...getPicture(expand, assets.images)}
              removeSkeleton
              color={color}
              containerStyle={styles.image}
            />
          </SimpleButtonView>
        </Ground>
      </Animated.View>
    )
  );
});
