import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { checkColorType, getTextColor } from '../../../../Core/Frame/Theme/colors';

import { ItemLines, type ItemLinesProps } from './ItemLines';
import { OnGround } from './OnGround';

const SHADE = ['transparent', 'rgba(0, 0, 0, 0.65)'] as const;
const PLACES = [0.3, 1] as const;

/**
 * The texts in an item's picture. Nobody knows how bright that is, so they are white on a shade, unless their box has a
 * ground of its own or one of them asks for a dark colour.
 */
export function ImageLines(props: ItemLinesProps) {
  const { lines, style, boxStyle } = props;
  if (!lines?.length) return null;
  const ground = boxStyle?.backgroundColor as string | undefined;
  const isDark = lines.some(({ style_class = '' }) => {
    const color = getTextColor(style[style_class]);
    return color && checkColorType(color) === 'light';
  });
  const isShaded = !ground && !isDark;
  return (
    <OnGround color={isShaded ? '#000' : ground}>
      {isShaded && <LinearGradient colors={SHADE} locations={PLACES} style={StyleSheet.absoluteFill} />}
      <ItemLines {...props} />
    </OnGround>
  );
}
