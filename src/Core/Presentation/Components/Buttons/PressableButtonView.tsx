import { type ComponentType, createElement, useEffect } from 'react';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import { BaseButtonView } from './Base/BaseButtonView';
import type { LightButtonProps } from './Base/types';
import { DenseButtonView } from './DenseButtonView';
import { PrimaryButtonView } from './PrimaryButtonView';
import { SecondaryButtonView, type SecondaryButtonProps } from './SecondaryButtonView';
import { TertiaryButtonView } from './TertiaryButtonView';
import { FabButtonView } from './Toggles/FabButtonView';
import { ToggleButtonView } from './Toggles/ToggleButtonView';
import type { ValueButtonProps } from './Toggles/types';
import { UnderlineButtonView } from './UnderlineButtonView';

export type PressableButtonProps = Pick<Interaction, 'type' | 'action'> &
  LightButtonProps &
  SecondaryButtonProps &
  ValueButtonProps;

const UnknownButton = (props: PressableButtonProps) => {
  const { type } = props;
  useEffect(() => console.warn(`Button with type ${type} is not registered!`), [type]);
  return <BaseButtonView {...props} />;
};

/** Each kind is loaded with the first button of it. */
const views = new Map<string | undefined, () => ComponentType<any>>([
  ['primary', () => PrimaryButtonView],
  ['secondary', () => SecondaryButtonView],
  ['tertiary', () => TertiaryButtonView],
  ['dense', () => DenseButtonView],
  ['underline', () => UnderlineButtonView],
  ['toggle', () => ToggleButtonView],
  ['fab', () => FabButtonView],
  ['default', () => BaseButtonView],
]);

/** The button that an interaction asks for by its `type`. */
export function PressableButtonView(props: PressableButtonProps) {
  const { type, action, text, testID = action } = props;
  const label = props['aria-label'] ?? (text ? undefined : action);
  return createElement(views.get(type)?.() ?? UnknownButton, { ...props, 'aria-label': label, testID });
}
