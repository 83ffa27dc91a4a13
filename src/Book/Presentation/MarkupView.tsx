import type { TextStyle } from 'react-native';
import { HTMLView } from '#/Core/Presentation/Components/Texts/Html/HTMLView';
import { objectToStyle } from '#/Core/Presentation/Components/Texts/Html/inlineStyle';

interface MarkupProps {
  element: 'h1' | 'h2' | 'h4' | 'p' | 'small';
  style?: TextStyle;
  children: string;
}

/** A text of the studio, which may hold markup, as an element that looks as `style` says. */
export const MarkupView = ({ element, style, children }: MarkupProps) => (
  <HTMLView value={`<${element} style="${objectToStyle(style)}">${children}</${element}>`} />
);
