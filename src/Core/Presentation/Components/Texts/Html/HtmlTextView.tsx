import type { StyleProp, TextStyle } from 'react-native';
import { HTMLView } from './HTMLView';

/** A server's text whose plain words look as `style` says, and its elements as those of the kit. */
export const HtmlTextView = ({ html, style }: { html?: string | null; style?: StyleProp<TextStyle> }) => (
  <HTMLView value={html} style={style} />
);
