import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { BaseButton } from './BaseButton';
import { rowLayout } from './rowLayout';
import type { ButtonLayout } from './types';

const getStyle = ({ fonts }: StyleTheme): ButtonLayout => {
  const fontFamily = fonts?.bold || fonts?.primary;
  const label = (fontSize: number, lineHeight: number) =>
    ({
      fontSize,
      lineHeight,
      minHeight: lineHeight,
      fontFamily,
      fontWeight: 'bold',
      textTransform: 'capitalize',
      textAlign: 'center',
      flexShrink: 1,
    }) as const;
  return {
    ...rowLayout,
    wrapper: {},
    smWrapper: { minHeight: 40 },
    mdWrapper: { minHeight: 50 },
    lgWrapper: { minHeight: 60 },
    smText: label(14, 16),
    mdText: label(16, 18),
    lgText: label(16, 18),
    boldText: { fontFamily, fontWeight: '800' },
  };
};

/** A button without colours of its own, for modules that style theirs themselves. */
export const BaseButtonView = kitView(Configuration.ComponentNames.baseButton, getStyle)(BaseButton);

/** For the kinds of buttons, which draw the base button within their own binding. */
export const getButtonLayout = (): ButtonLayout => BaseButtonView.getStyle() as unknown as ButtonLayout;
