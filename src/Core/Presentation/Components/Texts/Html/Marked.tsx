import type { PropsWithChildren } from 'react';
import { processColor } from 'react-native';
import { checkColorType } from '#/Core/Frame/Theme/colors';
import {
  LIGHT,
  ThemeContext,
  useColorScheme,
  useColorSchemeContext,
  useNearestScheme,
} from '#/Core/Frame/Theme/ThemeContext';

/** Words on a bright ground of their own are drawn dark, also where the page around them is dark. */
export function Marked({ color, children }: PropsWithChildren<{ color: string }>) {
  const around = useColorSchemeContext();
  useColorScheme();
  const isDark = useNearestScheme() === 'dark';
  return <ThemeContext.Provider value={isDark && isBright(color) ? LIGHT : around}>{children}</ThemeContext.Provider>;
}

/** Names of colours count too. */
function isBright(color: string): boolean {
  const value = Number(processColor(color) ?? 0);
  const [alpha, red, green, blue] = [24, 16, 8, 0].map((shift) => (value >>> shift) & 255);
  return alpha! > 127 && checkColorType(`rgb(${red}, ${green}, ${blue})`) === 'dark';
}
