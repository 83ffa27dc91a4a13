import type { TextStyle, ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { kitView } from '../Kit/kitView';
import { ownProps } from '../Kit/ownProps';
import { ChipsView, type ChipsProps } from './ChipsView';

const getStyle = (_theme: StyleTheme, _media: MediaQuery, _window: Size, props: ChipsProps) => ({
  container: { minHeight: 46, borderRadius: RADIUS, ...props.containerStyle } as ViewStyle,
  image: { width: 25, height: 25, borderRadius: 0, ...props.imageContainerStyle } as ViewStyle,
  text: { ...props.textStyle } as TextStyle,
});

/** A chip that is higher and has corners, with a square picture. */
export const InfoButtonView = kitView(
  Configuration.ComponentNames.infoButton,
  getStyle,
)((props: ChipsProps & BoundProps<typeof getStyle>) => (
  <ChipsView
    {...ownProps(props)}
    containerStyle={props.style.container}
    imageContainerStyle={props.style.image}
    textStyle={props.style.text}
  />
));
