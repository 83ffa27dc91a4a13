/*
 * Stores the host's options under the module's name and sets the factory for its provider, then
 * returns the view component.
 */
import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { DealsConfig } from './DealsConfig';
import { DealsProviderFactory } from './DealsProviderFactory';
import { Deals } from './Presentation/hostViews';

export const DealsModuleComponentFactory = {
  /** Registers the module. The host draws what it answers with. */
  create(options: ModuleOptions = {}): typeof Deals {
    // Both steps come before the host can draw, since the view is handed over last.
    Application.update(DealsConfig.moduleName, options);
    Application.providers.setProvider(DealsConfig.provider, { factory: () => DealsProviderFactory.create() });
    return Deals;
  },
};
