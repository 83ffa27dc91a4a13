import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps, StyleFunction } from '#/Core/Frame/Binding/types';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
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
