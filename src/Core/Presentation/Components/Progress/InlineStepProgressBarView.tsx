import { Component, Fragment, type ReactNode } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { PressArea } from '#/Platform/Press/PressArea';
import { AnimatedImageView } from '../Images/AnimatedImageView';
import { IconComponent } from '../Images/IconComponent';
import { kitView } from '../Kit/kitView';
import { ThemedText } from '../Texts/AnimatedTextView';
import { getCurrentIndex, type ProgressStep, type StepsProps } from './steps';

const ACTIVE = '#1155CC';
const INACTIVE = '#879AAF';
/** The row is 30 points high, and a finger needs 44. */
const SLOP = 7;

const style = {
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: INACTIVE,
  } as ViewStyle,
  circleActive: { backgroundColor: ACTIVE } as ViewStyle,
  circleText: { fontSize: 10, lineHeight: 12, color: '#fff' } as TextStyle,
  text: { marginHorizontal: 8, fontSize: 12, lineHeight: 30, color: '#293B51' } as TextStyle,
  textActive: { color: ACTIVE } as TextStyle,
  line: {
    flexGrow: 1,
    height: 2,
    minWidth: 25,
    marginRight: 8,
    borderRadius: 4,
    backgroundColor: '#DBE2EB',
  } as ViewStyle,
  lineActive: { backgroundColor: ACTIVE } as ViewStyle,
};

class InlineStepProgressBar extends Component<StepsProps & BoundProps<typeof style>> {
  private handlePress = (step: ProgressStep): void => this.props.onPress?.(step);

  override render(): ReactNode {
    const { values, style: look } = this.props;
    const current = getCurrentIndex(this.props);
    return (
      <View style={styles.row}>
        {values.map((step, index) => (
          <Fragment key={String(step.id)}>
            {this.drawStep(step, index, index <= current)}
            {index < values.length - 1 && <View style={[look.line, index < current && look.lineActive]} />}
          </Fragment>
        ))}
      </View>
    );
  }

  private drawStep(step: ProgressStep, index: number, isActive: boolean): ReactNode {
    const { style: look } = this.props;
    const { title, icon, image } = step;
    return (
      <PressArea
        role="button"
        testID={`button-${title}`}
        hitSlop={SLOP}
        style={styles.step}
        onPress={() => this.handlePress(step)}
      >
        {icon ? <IconComponent name={icon} size={20} color={isActive ? ACTIVE : INACTIVE} /> : null}
        {image ? <AnimatedImageView image={image} containerStyle={styles.image} /> : null}
        {!icon && (
          <View style={[look.circle, isActive && look.circleActive]}>
            <ThemedText allowFontScaling={false} textStyle={look.circleText}>
              {index + 1}
            </ThemedText>
          </View>
        )}
        <ThemedText defaultStyle={{ container: look.text }} textStyle={[styles.title, isActive && look.textActive]}>
          {title}
        </ThemedText>
      </PressArea>
    );
  }
}

/** Numbered steps in one row, joined by lines. */
export const InlineStepProgressBarView = kitView(
  Configuration.ComponentNames.inlineStepProgressBar,
  style,
)(InlineStepProgressBar);

const styles = StyleSheet.create({
  // Narrow windows have no room for all of them in one line.
  row: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', rowGap: 2 * SLOP },
  step: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
  image: { width: 20, height: 20 },
});
