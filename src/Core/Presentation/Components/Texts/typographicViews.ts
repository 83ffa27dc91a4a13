import type { TextStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import { createTextView } from './createTextView';

interface Kind {
  size: [fontSize: number, lineHeight: number];
  marginBottom?: number;
  isBold?: boolean;
  /** Where the theme has no colour for texts. */
  color: string;
  /** In windows of 576 points and more. */
  sm?: TextStyle;
  /** Of 992 and more. */
  lg?: TextStyle;
}

const { ComponentNames } = Configuration;

const createView = (componentName: string, kind: Kind, level?: number) => {
  const { size, marginBottom, isBold, color, sm = {}, lg = {} } = kind;
  const [fontSize, lineHeight] = size;
  const style = ({ fonts, colors }: StyleTheme, media: MediaQuery) => ({
    container: {
      fontSize,
      lineHeight,
      ...(marginBottom && { marginBottom }),
      ...(isBold && { fontFamily: fonts?.bold || fonts?.primary }),
      color: colors?.text_color || color,
      ...media.sm(sm),
      ...media.lg(lg),
    },
  });
  const role = level ? ({ role: 'heading', 'aria-level': level } as const) : undefined;
  const { provider, moduleName } = CoreConfig;
  return createTextView({ provider, moduleName, componentName, style }, role);
};

const heading = (level: 1 | 2 | 3 | 4 | 5 | 6, kind: Omit<Kind, 'isBold' | 'color'> & { color?: string }) =>
  createView(ComponentNames[`h${level}`], { color: '#293b51', isBold: true, ...kind }, level);

const line = (fontSize: number, lineHeight: number): TextStyle => ({ fontSize, lineHeight });

export const H1View = heading(1, {
  size: [28, 33],
  marginBottom: 20,
  color: '#172A41',
  sm: line(32, 38),
  lg: { marginBottom: 30 },
});
export const H2View = heading(2, { size: [24, 30], marginBottom: 20, sm: line(26, 32), lg: line(30, 35) });
export const H3View = heading(3, { size: [20, 26], marginBottom: 15, lg: line(22, 28) });
export const H4View = heading(4, { size: [18, 24], marginBottom: 15, lg: line(20, 26) });
export const H5View = heading(5, { size: [16, 22], marginBottom: 10, lg: line(18, 24) });
export const H6View = heading(6, { size: [14, 18], marginBottom: 10, lg: line(16, 22) });
export const ParagraphView = createView(ComponentNames.paragraph, {
  size: [16, 24],
  marginBottom: 30,
  color: '#394e66',
});
export const SmallView = createView(ComponentNames.small, { size: [14, 18], color: '#394E66' });
export const BoldView = createView(ComponentNames.bold, { size: [14, 18], isBold: true, color: '#394e66' });
