import { Component, type ReactNode } from 'react';
import { PixelRatio, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { PressArea } from '#/Platform/Press/PressArea';
import { AnimatedImageView } from '../Images/AnimatedImageView';
import { kitView } from '../Kit/kitView';
import { ThemedText } from '../Texts/AnimatedTextView';
import type { ProgressStep, StepsProps } from './steps';

interface ProgressBarStepProps extends Pick<StepsProps, 'onPress'> {
  value: ProgressStep;
  isActive: boolean;
  dimensions: { iconSize: number; circleSize: number; circleMargin: number };
}

const getStyle = ({ colors }: StyleTheme, media: MediaQuery) => {
  const active = colors?.secondary_color || 'rgba(17, 85, 204, 1)';
  return {
    stepContainer: { flex: 1, flexDirection: 'row', justifyContent: 'center' } as ViewStyle,
    stepPoint: { borderRadius: 16, backgroundColor: colors?.link_color || '#DBE2EB' } as ViewStyle,
    stepPointActive: { backgroundColor: active } as ViewStyle,
    text: {
      maxWidth: 65 * PixelRatio.getFontScale(),
      textAlign: 'center',
      fontSize: 14,
      lineHeight: 18,
      fontWeight: 'normal',
      color: colors?.text_color || '#394E66',
      ...media.md({ maxWidth: undefined }),
    } as TextStyle,
    activeText: { color: active, fontWeight: 'bold' } as TextStyle,
  };
};

class ProgressBarStep extends Component<ProgressBarStepProps & BoundProps<typeof getStyle>> {
  private handlePress = (): void => this.props.onPress?.(this.props.value);

  override render(): ReactNode {
    const { value, isActive, dimensions, style } = this.props;
    const { title, icon, image } = value;
    const { iconSize, circleSize, circleMargin } = dimensions;
    const iconBox = { width: iconSize, height: iconSize };
    const point = { width: circleSize, height: circleSize, marginVertical: circleMargin };
    return (
      <View style={style.stepContainer}>
        <PressArea role="button" testID={`button-${title}`} style={styles.column} onPress={this.handlePress}>
          <View style={[styles.picture, { height: iconSize }]}>
            {image || icon ? (
              <AnimatedImageView
                image={image}
                icon={icon}
                color={isActive ? '#1155CC' : '#63788F'}
                containerStyle={iconBox}
              />
            ) : null}
          </View>
          <View style={[style.stepPoint, isActive && style.stepPointActive, point]} />
          <View style={styles.title}>
            {title ? (
              <ThemedText defaultStyle={{ container: style.text }} textStyle={isActive && style.activeText}>
                {title}
              </ThemedText>
            ) : null}
          </View>
        </PressArea>
      </View>
    );
  }
}

/** A point of a step bar, with its picture above and its title below. */
export const ProgressBarStepView = kitView(Configuration.ComponentNames.progressBarStep, getStyle)(ProgressBarStep);

const styles = StyleSheet.create({
  // A finger needs 44 points.
  column: { minWidth: 44, flexShrink: 1, alignItems: 'center' },
  // A glyph is higher than its size, and would move the point below it.
  picture: { justifyContent: 'center' },
  title: { minHeight: 18 },
});
