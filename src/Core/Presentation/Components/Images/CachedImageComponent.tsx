import { Component, type ReactNode } from 'react';
import {
  Image,
  View,
  type ColorValue,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
  type ViewInstance,
} from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { ImageReference } from '#/Core/Frame/Contracts/configuration';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import { whenOnScreen } from '#/Platform/Display/whenOnScreen';
import { files } from '#/Platform/Files/files';
import { isPackaged } from '#/Platform/Files/packaged';
import { kitView } from '../Kit/kitView';
import { isVector } from './isVector';
import { ICachedImageViewModelType, type ICachedImageViewModel } from './types';
import { VectorImage } from './VectorImage';

export interface CachedImageProps {
  image: ImageReference;
  resizeMode?: 'contain' | 'cover';
  imageStyle?: StyleProp<ImageStyle>;
  /** For all but vector pictures. */
  color?: ColorValue;
  blurRadius?: number;
  /** The picture is on the screen, but not yet on the device. */
  onLoadStart?: () => void;
  onLoad?: () => void;
  onLoadEnd?: () => void;
  /** It could not be downloaded or drawn. */
  onError?: (error: unknown) => void;
}

interface State {
  image: ImageReference;
  /** Where the picture lies on the device; nothing until it does. */
  location: ImageSource;
}

type Props = CachedImageProps & { viewModel: ICachedImageViewModel };

/** Needs no load that could take time or be told by the platform. */
const isAtHand = (location: ImageSource): boolean =>
  isPackaged(location) || (typeof location === 'string' && location.startsWith('data:'));

const toSource = (location: NonNullable<ImageSource>) =>
  typeof location === 'string' ? { uri: files.displayUri(location) } : location;

/** Draws a picture from the device, and has it downloaded before when it must: as a rule once it is on the screen. */
export const CachedImageComponent = kitView(Configuration.ComponentNames.cachedImage, undefined, {
  viewModel: ICachedImageViewModelType,
})(
  class CachedImage extends Component<Props, State> {
    static getDerivedStateFromProps(props: Record<string, any>, state: State): State | null {
      const { image, viewModel } = props as Props;
      return image === state.image ? null : { image, location: viewModel.getImage(image) };
    }

    state: State = { image: this.props.image, location: this.props.viewModel.getImage(this.props.image) };
    private placeholder: ViewInstance | null = null;
    /** Counts what was asked for: an answer to anything but the last question is not wanted any more. */
    private request = 0;
    private stopWaiting?: () => void;

    override componentDidMount(): void {
      this.begin();
    }

    override componentDidUpdate(_: Props, { image }: State): void {
      if (image !== this.state.image) this.begin();
    }

    override componentWillUnmount(): void {
      this.end();
    }

    private end(): void {
      this.request++;
      this.stopWaiting?.();
      this.stopWaiting = undefined;
    }

    private begin(): void {
      const { image, location } = this.state;
      const { viewModel, onLoad } = this.props;
      this.end();
      if (location) {
        viewModel.setIsElementVisible(true);
        if (isAtHand(location)) onLoad?.();
        return;
      }
      this.download(image);
      // Waits also when the picture is on its way already: nothing is to be drawn for a load outside of the screen.
      this.stopWaiting = whenOnScreen(this.placeholder!, () => {
        this.props.onLoadStart?.();
        viewModel.setIsElementVisible(true);
      });
    }

    private download(image: ImageReference): void {
      const { request } = this;
      this.props.viewModel.download(image).then(
        (location) => {
          if (request !== this.request) return;
          this.end();
          this.setState({ location });
        },
        (error: unknown) => {
          if (request !== this.request) return;
          this.end();
          this.props.onError?.(error);
        },
      );
    }

    private readonly keepPlaceholder = (placeholder: ViewInstance | null): void => {
      this.placeholder = placeholder;
    };

    private readonly handleLoad = (): void => {
      if (!isAtHand(this.state.location)) this.props.onLoad?.();
    };

    override render(): ReactNode {
      const { image, location } = this.state;
      const { resizeMode = 'contain', imageStyle, color, blurRadius, onLoadEnd, onError } = this.props;
      // As large as the picture: nothing moves when it arrives, and it is waited for in the right place.
      if (!location)
        return <View ref={this.keepPlaceholder} collapsable={false} style={imageStyle as StyleProp<ViewStyle>} />;
      const common = {
        source: toSource(location),
        style: imageStyle,
        resizeMode,
        blurRadius,
        onLoad: this.handleLoad,
        onLoadEnd,
        onError: ({ nativeEvent }: { nativeEvent: { error: string } }) => onError?.(new Error(nativeEvent.error)),
      };
      if (isVector(image) || isVector(location)) return <VectorImage {...common} />;
      return <Image {...common} tintColor={color} />;
    }
  },
);
