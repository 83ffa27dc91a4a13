import type { ComponentType, ReactNode } from 'react';
import { useObservable } from '#/Core/Frame/Observables/useObservable';
import { kitView } from '../Components/Kit/kitView';
import { ICustomNavigatorType, type ICustomNavigator } from './types';

interface CustomScreenProps<P extends object> {
  /** What the custom navigator shows it by. */
  name: string;
  Component: ComponentType<P>;
  props?: P;
}

function CustomScreen<P extends object>({
  name,
  Component,
  props,
  navigator,
}: CustomScreenProps<P> & { navigator: ICustomNavigator }) {
  const isVisible = useObservable(navigator.getScreenParams(name))?.visible;
  return isVisible ? <Component {...(props as P)} /> : null;
}

/** Draws one of the custom navigator's views while it is shown. Its type is told again: a binding loses the `P`. */
export const CustomScreenView = kitView('custom_screen', undefined, { navigator: ICustomNavigatorType })(
  CustomScreen,
) as unknown as <P extends object>(props: CustomScreenProps<P>) => ReactNode;
