import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import type { Named } from '../Base/types';
import { applyLook, getStyle } from './look';
import { getValueButtonLayout, ToggleBaseButton } from './ToggleBaseButtonView';
import type { ValueButtonProps } from './types';

/** A button that is on or off. */
export const ToggleButtonView = kitView(
  Configuration.ComponentNames.toggleButton,
  getStyle,
)((props: Named<ValueButtonProps> & BoundProps<typeof getStyle>) => (
  <ToggleBaseButton {...applyLook(props.style, props)} style={getValueButtonLayout()} />
));
