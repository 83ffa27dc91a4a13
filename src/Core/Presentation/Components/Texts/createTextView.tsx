import type { Role, TextStyle } from 'react-native';
import { component } from '#/Core/Frame/Binding/component';
import type { ComponentOptions } from '#/Core/Frame/Binding/types';
import { getTextLayout } from './AnimatedTextView';
import type { TextLayout } from './finishStyle';
import { TextBase, type TextProps } from './TextBase';

/** A kind of text: its style's one entry, `container`, lies between the common looks and the caller's style. */
export const createTextView = (options: ComponentOptions<{}>, role?: { role: Role; 'aria-level'?: number }) =>
  component(options)(
    class extends TextBase<TextProps & { style: { container: TextStyle } }> {
      protected getLayout(): TextLayout {
        return getTextLayout();
      }

      protected override getContainer(): TextStyle {
        return this.props.style.container;
      }

      protected override getRole() {
        return role;
      }
    },
  );
