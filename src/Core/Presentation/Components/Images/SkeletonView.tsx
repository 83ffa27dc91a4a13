import { Component, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { repeat, run } from '#/Core/Frame/motion';
import { kitView } from '../Kit/kitView';
import { CachedImageComponent } from './CachedImageComponent';

export interface SkeletonProps {
  visible?: boolean;
  hideLogo?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

const style = {
  container: {},
  animation: { width: '100%', height: '100%', backgroundColor: '#DEE6E9' },
  content: { ...StyleSheet.absoluteFill, zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  image: { maxWidth: 80, maxHeight: 80, width: '100%', height: '100%' },
} as const;

interface State {
  isDrawn: boolean;
  /** Whether there is room for the logo. */
  fits: boolean;
}

const PULSE = [0.6, 1, 0.6].map((target) => ({ target, duration: 600, useNativeDriver: true }));

/** Stands for what is still loading: a box that pulses, with the business's logo where there is room for it. */
export const SkeletonView = kitView(
  Configuration.ComponentNames.skeleton,
  style,
)(
  class Skeleton extends Component<SkeletonProps & BoundProps<typeof style>, State> {
    state: State = { isDrawn: !!this.props.visible, fits: false };
    private readonly pulse = new Animated.Value(0.6);
    private readonly logo = new Animated.Value(1);

    override componentDidMount(): void {
      if (this.props.visible) this.show();
    }

    override componentDidUpdate({ visible }: SkeletonProps): void {
      if (!visible === !this.props.visible) return;
      if (this.props.visible) this.show();
      else void this.hide();
    }

    override componentWillUnmount(): void {
      this.pulse.stopAnimation();
      this.logo.stopAnimation();
    }

    private show(): void {
      if (!this.state.isDrawn) this.setState({ isDrawn: true });
      void run(this.logo, 1, { duration: 100, useNativeDriver: true });
      repeat(this.pulse, PULSE);
    }

    private async hide(): Promise<void> {
      void run(this.logo, 0, { duration: 600, useNativeDriver: true });
      const isGone = await run(this.pulse, 0, { duration: 600, useNativeDriver: true });
      // It may be wanted again by the time that React applies this.
      if (isGone) this.setState((_, { visible }) => ({ isDrawn: !!visible }));
    }

    private readonly measure = ({ nativeEvent }: LayoutChangeEvent): void => {
      const { width, height } = nativeEvent.layout;
      const { maxWidth, maxHeight } = this.props.style.image;
      this.setState({ fits: width >= maxWidth && height >= maxHeight });
    };

    override render(): ReactNode {
      const { style: layout, containerStyle, hideLogo, assets } = this.props;
      if (!this.state.isDrawn) return null;
      const logo = assets.images?.home_logo_url || assets.images?.logo_url;
      return (
        <View aria-hidden style={[layout.container, containerStyle]}>
          <Animated.View style={[layout.animation, { opacity: this.pulse }]} />
          {!hideLogo && (
            <Animated.View style={[layout.content, { opacity: this.logo }]} onLayout={this.measure}>
              {this.state.fits && logo && <CachedImageComponent image={logo} imageStyle={layout.image} />}
            </Animated.View>
          )}
        </View>
      );
    }
  },
);
