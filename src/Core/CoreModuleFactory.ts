import { Application } from './Frame/Application/Application';
import type { ModuleOptions } from './Frame/Application/types';
import type { Provider } from './Frame/Container/Provider';
import { IInitApplicationUseCaseType } from './Frame/Contracts/startUp';
import { CoreConfig } from './Frame/State/CoreConfig';

export const LIB_VERSION = '1.13.20';

export const CoreModuleFactory = {
  version: LIB_VERSION,

  create(options: ModuleOptions = {}): Provider | undefined {
    Application.update(CoreConfig.moduleName, options);
    return Application.providers.loadProvider(CoreConfig.provider);
  },
};

/** For a host that has views of its own and wants the core alone. Resolves once it is ready to serve them. */
export async function initHostApplication(options: ModuleOptions = {}): Promise<boolean> {
  CoreModuleFactory.create(options);
  const provider = Application.providers.getProvider(CoreConfig.provider);
  if (!provider) throw new Error('Core provider is not registered!');
  const start = await provider.resolve(IInitApplicationUseCaseType);
  if (!start) throw new Error('Init application use case is not found!');
  return start.execute();
}
