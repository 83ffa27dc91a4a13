import type { ModuleConfig } from '../Application/types';
import { component } from './component';
import type { ComponentOptions, Dependencies } from './types';

/** Makes what binds the views of one module. Their names are those that the server's configuration knows. */
export const bindViews =
  <Names extends Record<string, string>>({ provider, moduleName }: ModuleConfig) =>
  <const D extends Dependencies = {}>(
    componentName: Names[keyof Names],
    style?: ComponentOptions['style'],
    dependencies?: D,
    others?: Pick<ComponentOptions, 'isEarly' | 'isPage' | 'isPersonal'>,
  ) =>
    component<D>({ provider, moduleName, componentName, style, dependencies, ...others });
