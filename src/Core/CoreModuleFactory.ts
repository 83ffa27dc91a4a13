import { Application } from './Frame/Application/Application';
import type { ModuleOptions } from './Frame/Application/types';
import type { Provider } from './Frame/Container/Provider';
import { CoreConfig } from './Frame/State/CoreConfig';

export const LIB_VERSION = '1.13.20';

export const CoreModuleFactory = {
  version: LIB_VERSION,

  create(options: ModuleOptions = {}): Provider | undefined {
    Application.update(CoreConfig.moduleName, options);
    return Application.providers.loadProvider(CoreConfig.provider);
  },
};
