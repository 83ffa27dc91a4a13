import { component } from '#/Core/Frame/Binding/component';
import type { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { ComponentOptions, Dependencies } from '#/Core/Frame/Binding/types';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';

type Names = typeof Configuration.ComponentNames;

/** Binds a view of the kit: `kitView('card', style)(Card)`. The name is the one that the server's themes know. */
export const kitView = <const D extends Dependencies = {}>(
  componentName: Names[keyof Names],
  style?: ComponentOptions['style'],
  dependencies?: D,
  others?: Pick<ComponentOptions, 'isEarly' | 'isPage'>,
) =>
  component<D>({
    provider: CoreConfig.provider,
    moduleName: CoreConfig.moduleName,
    componentName,
    style,
    dependencies,
    ...others,
  });
