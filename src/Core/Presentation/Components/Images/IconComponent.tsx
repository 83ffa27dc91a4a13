import { Component, type ReactNode } from 'react';
import {
  Animated,
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import { isAnimated } from '../Kit/isAnimated';
import { kitView } from '../Kit/kitView';
import { IIconViewModelType, type IIconViewModel } from './types';

export interface IconProps {
  /** Of a glyph of the icon font; one that it lacks draws nothing. */
  name: string;
  size?: number;
  color?: ColorValue;
  /** Its width and height are left out: the glyph gives them. */
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  /** Called at the mount alone, as is `onError`. */
  onLoad?: () => void;
  onError?: () => void;
}

type Props = IconProps & { viewModel: IIconViewModel };

export const IconComponent = kitView(Configuration.ComponentNames.icon, undefined, { viewModel: IIconViewModelType })(
  class Icon extends Component<Props> {
    private getGlyph() {
      const { viewModel, name } = this.props;
      return viewModel.isValidIcon(name) ? viewModel.getBaseComponent() : undefined;
    }

    override componentDidMount(): void {
      const { onLoad, onError } = this.props;
      if (this.getGlyph()) onLoad?.();
      else onError?.();
    }

    override render(): ReactNode {
      const Glyph = this.getGlyph();
      if (!Glyph) return null;
      const { name, size = 16, color = '#63778F', containerStyle, iconStyle } = this.props;
      const { width: _width, height: _height, ...style } = StyleSheet.flatten(containerStyle) ?? {};
      const Container = isAnimated(style) ? Animated.View : View;
      return (
        <Container style={style}>
          <Glyph name={name} size={size} color={color} style={iconStyle} />
        </Container>
      );
    }
  },
);
