import type { PropsWithChildren, ReactNode } from 'react';
import { Animated, type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hoverProps } from '#/Platform/Press/hoverProps';
import { PressArea } from '#/Platform/Press/PressArea';
import { Ground } from '../Kit/Ground';
import { ThemedText } from '../Texts/AnimatedTextView';
import type { FieldLook } from './fieldRules';
import type { FieldStyle } from './fieldStyles';
import { useLookColor } from './useLookColor';

export interface FieldBoxProps {
  look: FieldLook;
  style: Pick<FieldStyle, 'inputContainer' | 'inputContainerFocused' | 'input'> &
    Partial<Pick<FieldStyle, 'before' | 'after' | 'innerHint'>>;
  /** Drawn in a part of its own at the beginning of the box. */
  before?: () => ReactNode;
  /** The same at its end, where it can be pressed. */
  after?: () => ReactNode;
  beforeStyle?: StyleProp<ViewStyle>;
  afterStyle?: StyleProp<ViewStyle>;
  onPressAfter?: (event: GestureResponderEvent) => void;
  /** A mouse comes or goes. */
  onHover?: (isHovered: boolean) => void;
  /** A band at its foot. */
  innerHint?: string;
  /** Lies over all of it, to be pressed in its place. */
  cover?: ReactNode;
}

/** The bordered box of a field. Its border tells whether the field has the focus or an error. */
export function FieldBox(props: PropsWithChildren<FieldBoxProps>) {
  const { look, style, before, after, onHover, innerHint, children } = props;
  const borderColor = useLookColor(look, style.inputContainer.borderColor, style.inputContainerFocused.borderColor);
  const line = <Animated.View style={[styles.line, { backgroundColor: borderColor }]} />;
  return (
    <Animated.View
      {...(onHover &&
        hoverProps(
          () => onHover(true),
          () => onHover(false),
        ))}
      style={[style.inputContainer, { borderColor }]}
    >
      <View style={style.input}>
        {before && (
          <>
            <Ground style={[styles.affix, style.before, props.beforeStyle]}>{before()}</Ground>
            {line}
          </>
        )}
        {children}
        {after && (
          <>
            {line}
            <PressArea accessible={false} tabIndex={-1} style={styles.affix} onPress={props.onPressAfter}>
              <Ground style={[styles.content, style.after, props.afterStyle]}>{after()}</Ground>
            </PressArea>
          </>
        )}
      </View>
      {innerHint ? <ThemedText textStyle={style.innerHint}>{innerHint}</ThemedText> : null}
      {props.cover}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  affix: { alignSelf: 'stretch' },
  content: { flexGrow: 1 },
  line: { alignSelf: 'stretch', width: 1 },
});
