import { type ReactNode, useState } from 'react';
import { type ColorValue, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { PressArea } from '#/Platform/Press/PressArea';
import { FieldBox } from '../FieldBox';
import { FieldLabel, ROOM_FOR_LABEL } from '../FieldLabel';
import { getLook } from '../fieldRules';
import type { InputProps } from '../types';

interface PickerBoxProps extends Pick<InputProps, 'disabled' | 'disabledStyle'> {
  label?: string;
  placeholder?: string;
  /** Of what is chosen; empty as long as nothing is. */
  text: string;
  isOpen: boolean;
  onPress: () => void;
  /** Drawn before the text. */
  before?: ReactNode;
  /** Drawn in a part of its own at the end. */
  after?: () => ReactNode;
  /** Of the border and the label while it is open or under a mouse. */
  focusColor: ColorValue | undefined;
  style: {
    input: ViewStyle;
    inputContainer?: ViewStyle;
    after?: ViewStyle;
    label: TextStyle;
    placeholder: TextStyle;
    text: TextStyle;
  };
}

/** The box of a field whose value is picked and not typed. It looks like that of a text field, and is one button. */
export function PickerBox(props: PickerBoxProps) {
  const { label, placeholder, text, isOpen, disabled, onPress, before, after, focusColor, style } = props;
  const [isHovered, setIsHovered] = useState(false);
  const look = getLook('', !disabled && (isOpen || isHovered));
  const locked = disabled && props.disabledStyle;
  const isOnDark = useNearestScheme() === 'dark';
  return (
    <FieldBox
      look={look}
      onHover={setIsHovered}
      after={after}
      style={{
        inputContainer: locked ? { ...style.input, backgroundColor: locked.backgroundColor } : style.input,
        inputContainerFocused: { borderColor: focusColor },
        input: styles.row,
        after: style.after,
      }}
      cover={
        <PressArea
          role="button"
          aria-expanded={isOpen}
          aria-label={[label || placeholder, text].filter(Boolean).join(' ')}
          disabled={disabled}
          style={styles.cover}
          onPress={onPress}
        />
      }
    >
      {before}
      <View aria-hidden style={[styles.cell, style.inputContainer, Boolean(label) && isOnDark && styles.low]}>
        <ThemedText
          numberOfLines={1}
          allowFontScaling={false}
          textStyle={[text ? style.text : style.placeholder, locked]}
        >
          {text || placeholder}
        </ThemedText>
        {label ? (
          <FieldLabel
            text={label}
            isFloated={Boolean(text || placeholder)}
            look={look}
            style={{ ...style.label, ...locked }}
            focusedColor={focusColor}
          />
        ) : null}
      </View>
    </FieldBox>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  cell: { flexGrow: 1, flexShrink: 1, minHeight: 48, justifyContent: 'center', paddingHorizontal: 15 },
  low: { paddingTop: ROOM_FOR_LABEL },
  /** Within the line around the field. */
  cover: { ...StyleSheet.absoluteFill, borderRadius: RADIUS - 1 },
});
