import { useMemo } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { convertHTMLToViews } from './convertHTMLToViews';
import { createInstructions, type PressHandler } from './instructions';
import type { InlineStyle, ProcessingInstruction } from './types';

interface HtmlViewProps {
  value?: string | null;
  /** Of the words that stand in no element. */
  style?: StyleProp<TextStyle>;
  /** Gets the `action` attribute of the element that was pressed. */
  onPress?: PressHandler;
  /** For elements that the kit has no view for. */
  instructions?: readonly ProcessingInstruction[];
}

/** Draws a server's text with markup as views. Nothing of it is run, nor handed to the browser as markup. */
export function HTMLView({ value, style, onPress, instructions }: HtmlViewProps) {
  return useMemo(() => {
    if (!value) return null;
    const look = StyleSheet.flatten(style) as InlineStyle;
    return convertHTMLToViews(value, createInstructions(onPress, instructions), look);
  }, [value, style, onPress, instructions]);
}
