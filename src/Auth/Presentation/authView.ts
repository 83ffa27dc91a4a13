import { component } from '#/Core/Frame/Binding/component';
import type { ComponentOptions, Dependencies } from '#/Core/Frame/Binding/types';
import { AuthConfig } from '../AuthConfig';
import type { AuthConfiguration } from './AuthConfiguration';

type Names = typeof AuthConfiguration.ComponentNames;

/** Binds a view of the sign-in, as `kitView` does for the kit. */
export const authView = <const D extends Dependencies = {}>(
  componentName: Names[keyof Names],
  style?: ComponentOptions['style'],
  dependencies?: D,
  others?: Pick<ComponentOptions, 'isPage'>,
) => component<D>({ ...AuthConfig, componentName, style, dependencies, ...others });
