import type { TextStyle } from 'react-native';
import { HTMLView } from '#/Core/Presentation/Components/Texts/Html/HTMLView';
import { objectToStyle } from '#/Core/Presentation/Components/Texts/Html/inlineStyle';

interface MarkupProps {
  element: 'h1' | 'h2' | 'h4' | 'p' | 'small';
  /** A heading's looks for what is none. */
  role?: 'none';
  style?: TextStyle;
  children: string;
}

/** A text of the studio, which may hold markup, as an element that looks as `style` says. */
export const MarkupView = ({ element, role, style, children }: MarkupProps) => (
  <HTMLView
    value={`<${element} ${role ? `role="${role}"` : ''} style="${objectToStyle(style)}">${children}</${element}>`}
  />
);
