import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { getTextLayout } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { finishStyle, type TextLayout } from '#/Core/Presentation/Components/Texts/finishStyle';
import { readFontWeight } from '#/Core/Presentation/Components/Texts/readFontWeight';
import type { TextProps } from '#/Core/Presentation/Components/Texts/TextBase';
import type { ButtonLayout, ButtonLook, ButtonProps, ButtonSize } from './types';

/** The finished styles of a button whose caller changes nothing in them. */
export interface FinishedButton {
  wrapper: ViewStyle;
  row: ViewStyle;
  /** The label's style as the base of a caller's. */
  label: TextStyle;
  /** The label's whole style. Without a colour of its own it has none: the schemes decide there. */
  text?: TextStyle;
}

interface Kept {
  layout: ButtonLayout;
  texts: TextLayout;
  finished: Record<string, FinishedButton>;
}

const kept = new WeakMap<object, Kept>();

type Variant = Pick<ButtonProps, 'size' | 'dense' | 'bold' | 'rounded' | 'containerStyle'>;

/** Buttons that look alike get the same styles, so that these are made and registered once. */
export function finishButton(layout: ButtonLayout, look: ButtonLook | undefined, variant: Variant): FinishedButton {
  const key = look ?? layout;
  const texts = getTextLayout();
  let known = kept.get(key);
  if (known?.layout !== layout || known.texts !== texts) kept.set(key, (known = { layout, texts, finished: {} }));
  const { size = 'md', dense, bold, rounded } = variant;
  const name = `${size}${dense ? 1 : 0}${bold ? 1 : 0}${rounded ? 1 : 0}`;
  return (known.finished[name] ??= make(layout, texts, look, size, variant));
}

function make(
  layout: ButtonLayout,
  texts: TextLayout,
  look: ButtonLook | undefined,
  size: ButtonSize,
  { dense, bold, rounded, containerStyle }: Variant,
): FinishedButton {
  const wrapper = { ...layout.wrapper, ...layout[`${size}Wrapper`] };
  const row = {
    minHeight: wrapper.minHeight,
    ...layout.container,
    ...layout[size],
    ...(dense && layout.dense),
    ...(rounded && layout.rounded),
    backgroundColor: look?.container?.backgroundColor,
  };
  const label = mergeText(
    layout.text,
    layout[`${size}Text`],
    dense && layout.denseText,
    bold && layout.boldText,
    look?.text,
  );
  const finished = { wrapper, row, label };
  // A caller's style may be of this one button, and in the browser registered styles are never removed.
  if (look && containerStyle) return finished;
  StyleSheet.create(finished);
  if (!label.color) return finished;
  const weight = readFontWeight(label as { fontWeight?: string }) ?? '';
  return { ...finished, text: finishStyle(texts, label, { [weight]: true }).whole };
}

/**
 * Later entries win. The weight of a text lies in its family: an entry that sets another weight and no family ends that
 * of the entries before, or a regular label would stay in the bold one.
 */
export function mergeText(...entries: Array<TextProps['textStyle']>): TextStyle {
  const merged: { -readonly [Key in keyof TextStyle]: TextStyle[Key] } = {};
  for (const entry of (entries as TextStyle[]).flat(Infinity) as Array<TextStyle | undefined>) {
    if (!entry) continue;
    if (entry.fontWeight && !entry.fontFamily) delete merged.fontFamily;
    Object.assign(merged, entry);
  }
  return merged;
}
