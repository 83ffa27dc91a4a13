import { component } from '#/Core/Frame/Binding/component';
import type { ComponentOptions, Dependencies } from '#/Core/Frame/Binding/types';
import { AppConfig } from '../AppConfig';
import type { AppConfiguration } from './AppConfiguration';

type Names = typeof AppConfiguration.ComponentNames;

/** Binds a view of the shell, as `kitView` does for the kit. */
export const appView = <const D extends Dependencies = {}>(
  componentName: Names[keyof Names],
  style?: ComponentOptions['style'],
  dependencies?: D,
  others?: Pick<ComponentOptions, 'isPage'>,
) => component<D>({ ...AppConfig, componentName, style, dependencies, ...others });
