import { type ComponentType, useEffect, useState } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { fixedLetters } from './fixedLetters';
import { loadFont } from './loadFont';
import type { FontSource } from './types';

export interface IconProps {
  name: string;
  size?: number;
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
}

export type IconSet = ComponentType<IconProps> & { has(name: string): boolean };

/** A view for the drawings of an icon font. `glyphs` gives the code point of each name, `file` is the packaged font. */
export const createIconSet = (glyphs: Record<string, number>, family: string, file: FontSource): IconSet => {
  let ready = false;
  let loading: Promise<void> | undefined;

  const load = (): Promise<void> => {
    loading ??= loadFont(family, file).then(
      () => void (ready = true),
      (error: unknown) => {
        loading = undefined;
        console.warn(`The icons "${family}" could not be loaded`, error);
      },
    );
    return loading;
  };

  const Icon = ({ name, size = 24, color, style }: IconProps) => {
    const [drawn, setDrawn] = useState(ready);
    useEffect(() => {
      if (drawn) return;
      let mounted = true;
      void load().then(() => mounted && setDrawn(ready));
      return () => void (mounted = false);
      // With another glyph a font that has failed to load, such as without a network, gets another chance.
    }, [drawn, name]);

    const glyph = Icon.has(name) && drawn ? String.fromCodePoint(glyphs[name]!) : '';
    return (
      <Text
        aria-hidden
        allowFontScaling={false}
        style={[
          styles.icon,
          fixedLetters,
          { fontFamily: family, fontSize: size, lineHeight: size, width: size, height: size, color },
          style,
        ]}
      >
        {glyph}
      </Text>
    );
  };
  Icon.has = (name: string) => Object.hasOwn(glyphs, name);
  return Icon;
};

const styles = StyleSheet.create({ icon: { fontWeight: 'normal', fontStyle: 'normal', textAlign: 'center' } });
