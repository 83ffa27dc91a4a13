import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { AccountConfig } from './AccountConfig';
import { AccountProviderFactory } from './AccountProviderFactory';
import type { AccountPayload } from './types';

export const AccountModuleComponentFactory = {
  /** Registers the module. Its provider is built when one of its classes is first needed. */
  create(options: ModuleOptions<AccountPayload> = {}): void {
    Application.update(AccountConfig.moduleName, options);
    const factory = () => AccountProviderFactory.create(options.payload);
    Application.providers.setProvider(AccountConfig.provider, { factory });
  },
};
