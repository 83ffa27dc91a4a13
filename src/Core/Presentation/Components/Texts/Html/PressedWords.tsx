import type { PropsWithChildren } from 'react';
import type { TextStyle } from 'react-native';
import { useColorScheme, useColorSchemeContext, useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';
import { SmallView } from '../typographicViews';
import { openLink } from './openLink';

interface PressedWordsProps {
  style: TextStyle;
  /** Opened by a press, in place of `onPress`. */
  href?: string;
  /** Absent where the words stand in a button. */
  onPress?: () => void;
}

/** Underlined words that do something. They wrap with the text around them, which a box among words would not. */
export function PressedWords({ style, href, onPress, children }: PropsWithChildren<PressedWordsProps>) {
  const { colors } = useColorScheme();
  const { scheme: section } = useColorSchemeContext();
  const ink = useNearestScheme() === 'dark' ? '#fff' : '#000';
  const base = href !== undefined && section === 'default' ? colors.text : ink;
  const line: TextStyle = {
    textDecorationLine: 'underline',
    textDecorationStyle: 'solid',
    textDecorationColor: style.color ?? base,
  };
  const press = href === undefined ? onPress : () => void openLink(href);
  return (
    <SmallView textStyle={{ ...style, ...line }} {...(press && { role: 'link', onPress: press })}>
      {children}
    </SmallView>
  );
}
