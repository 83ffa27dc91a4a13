import { Component, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import { isAnimated } from '../Kit/isAnimated';
import { CachedImageComponent, type CachedImageProps } from './CachedImageComponent';
import { EmptyImageView } from './EmptyImageView';
import { IconComponent, type IconProps } from './IconComponent';
import { SkeletonView } from './SkeletonView';

export interface AnimatedImageProps
  extends
    Pick<CachedImageProps, 'color' | 'resizeMode' | 'imageStyle' | 'blurRadius' | 'onLoad' | 'onLoadEnd'>,
    Pick<IconProps, 'iconStyle'> {
  image?: ImageSource;
  /** In place of an `image` that is absent or fails. */
  fallbackImage?: ImageSource;
  /** A glyph of the icon font, drawn when there is no picture. */
  icon?: string;
  /** The picture's box, with its size. Any value in it may be an animated one. */
  containerStyle?: StyleProp<ViewStyle> | Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  /** Over the position of the skeleton, which covers the box. */
  loaderStyle?: StyleProp<ViewStyle>;
  /** Nothing is drawn while the picture loads, nor when there is neither picture nor glyph. */
  removeSkeleton?: boolean;
  /** Neither picture can be shown. Without an error where only a glyph was wanted, which the font lacks. */
  onError?: (error?: unknown) => void;
  /** What the picture tells. Without it assistive technology passes the picture by. */
  'aria-label'?: string;
}

interface State {
  image: ImageSource;
  icon: string | undefined;
  /** Pictures and glyphs that cannot be shown. */
  failed: readonly unknown[];
  /** Absent until the skeleton is needed: most pictures are on the device. */
  isLoading?: boolean;
}

/** Every picture of the application: the image, else its fallback, else a glyph, else an empty box. */
export class AnimatedImageView extends Component<AnimatedImageProps, State> {
  static getDerivedStateFromProps({ image, icon }: AnimatedImageProps, state: State): Partial<State> | null {
    return image === state.image && icon === state.icon ? null : { image, icon, failed: [] };
  }

  state: State = { image: this.props.image, icon: this.props.icon, failed: [] };
  private readonly hadImage = !!this.getImage();
  private hasLoaded = false;
  private isAnimated = false;
  private timer?: ReturnType<typeof setTimeout>;

  override componentWillUnmount(): void {
    clearTimeout(this.timer);
  }

  private getImage(failed = this.state.failed): ImageSource {
    return [this.props.image, this.props.fallbackImage].find((image) => image && !failed.includes(image));
  }

  private readonly handleLoadStart = (): void => {
    if (!this.hadImage || this.hasLoaded || this.props.removeSkeleton) return;
    const image = this.getImage();
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      if (image === this.getImage()) this.setState({ isLoading: true });
    }, 50);
  };

  private endLoading(): void {
    clearTimeout(this.timer);
    // Looked up in the update itself: React may not have applied yet what the timer has set.
    if (this.timer !== undefined) this.setState(({ isLoading }) => (isLoading ? { isLoading: false } : null));
  }

  private readonly handleLoad = (): void => {
    this.hasLoaded = true;
    this.endLoading();
    this.props.onLoad?.();
  };

  private readonly handleImageError = (error: unknown): void => {
    clearTimeout(this.timer);
    const failed = [...this.state.failed, this.getImage()];
    this.setState({ failed });
    if (this.getImage(failed)) return;
    this.endLoading();
    this.props.onError?.(error);
  };

  private readonly handleIconError = (): void => {
    const { failed, icon } = this.state;
    this.setState({ failed: [...failed, icon] });
    // A picture that failed before the glyph has been reported.
    if (!failed.length) this.props.onError?.();
  };

  override render(): ReactNode {
    const { icon, color, containerStyle, imageStyle, loaderStyle, resizeMode, removeSkeleton } = this.props;
    const { failed, isLoading } = this.state;
    const label = this.props['aria-label'];
    const access = label ? ({ role: 'img', 'aria-label': label, accessible: true } as const) : { 'aria-hidden': true };
    const image = this.getImage();
    const style = containerStyle as StyleProp<ViewStyle>;
    if (!image && icon && !failed.includes(icon)) {
      const height = StyleSheet.flatten(style)?.height;
      return (
        <IconComponent
          // Only a new one tells whether it can draw its glyph.
          key={icon}
          name={icon}
          size={typeof height === 'string' ? 18 : typeof height === 'number' ? height : undefined}
          color={color}
          containerStyle={style}
          iconStyle={this.props.iconStyle}
          onError={this.handleIconError}
        />
      );
    }
    // Once animated for good: another element in its place would load the picture anew.
    this.isAnimated ||= isAnimated(style);
    const Container = this.isAnimated ? Animated.View : View;
    if (!image) return removeSkeleton ? null : <EmptyImageView {...access} as={Container} style={style} />;
    return (
      <Container {...access} style={[styles.container, style]}>
        <CachedImageComponent
          image={image}
          color={color}
          imageStyle={[styles.image, imageStyle]}
          resizeMode={resizeMode}
          blurRadius={this.props.blurRadius}
          onLoadStart={this.handleLoadStart}
          onLoad={this.handleLoad}
          onLoadEnd={this.props.onLoadEnd}
          onError={this.handleImageError}
        />
        {isLoading !== undefined && !removeSkeleton && (
          <SkeletonView visible={isLoading} containerStyle={[styles.loader, loaderStyle]} />
        )}
      </Container>
    );
  }
}

const styles = StyleSheet.create({
  // The browser forgets a press on what the arriving picture takes the place of.
  container: { pointerEvents: 'none' },
  image: { width: '100%', height: '100%' },
  loader: StyleSheet.absoluteFill,
});
