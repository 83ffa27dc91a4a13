import { Configuration } from '../../../../Frame/Binding/Configuration';
import type { BoundProps, StyleFunction } from '../../../../Frame/Binding/types';
import { kitView } from '../../Kit/kitView';

import type { Named } from '../Base/types';

import { applyLook, getStyle } from './look';
import { FabBaseButton, getValueButtonLayout } from './ToggleBaseButtonView';
import type { ValueButtonLook, ValueButtonProps } from './types';

const getFabStyle: StyleFunction<ValueButtonLook> = (...inputs) => ({
  ...getStyle(...inputs),
  disabled: { opacity: 0.4 },
});

/** The floating action button. */
export const FabButtonView = kitView(
  Configuration.ComponentNames.fabButton,
  getFabStyle,
)((props: Named<ValueButtonProps> & BoundProps<typeof getFabStyle>) => (
  <FabBaseButton {...applyLook(props.style, props)} style={getValueButtonLayout()} />
));
