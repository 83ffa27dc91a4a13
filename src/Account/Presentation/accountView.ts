import { component } from '#/Core/Frame/Binding/component';
import type { ComponentOptions, Dependencies } from '#/Core/Frame/Binding/types';
import { AccountConfig } from '../AccountConfig';
import type { AccountConfiguration } from './AccountConfiguration';

type Names = typeof AccountConfiguration.ComponentNames;

/** Binds a view of the account, as `kitView` does for the kit. */
export const accountView = <const D extends Dependencies = {}>(
  componentName: Names[keyof Names],
  style?: ComponentOptions['style'],
  dependencies?: D,
  others?: Pick<ComponentOptions, 'isPage'>,
) => component<D>({ ...AccountConfig, componentName, style, dependencies, ...others });
