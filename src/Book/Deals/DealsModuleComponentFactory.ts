import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { Deals } from './Deals';
import { DealsConfig } from './DealsConfig';
import { DealsProviderFactory } from './DealsProviderFactory';

export const DealsModuleComponentFactory = {
  /** Registers the module. The host draws what it answers with. */
  create(options: ModuleOptions = {}): typeof Deals {
    Application.update(DealsConfig.moduleName, options);
    Application.providers.setProvider(DealsConfig.provider, { factory: () => DealsProviderFactory.create() });
    return Deals;
  },
};
