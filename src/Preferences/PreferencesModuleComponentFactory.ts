import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { PreferencesConfig } from './PreferencesConfig';
import { PreferencesProviderFactory } from './PreferencesProviderFactory';
import { PreferencesCard } from './Presentation/hostViews';

export const PreferencesModuleComponentFactory = {
  version: '1.6.1',

  /** Registers the module, and answers with its card. */
  create(options?: ModuleOptions): typeof PreferencesCard {
    if (options) Application.update(PreferencesConfig.moduleName, options);
    const factory = () => PreferencesProviderFactory.create();
    Application.providers.setProvider(PreferencesConfig.provider, { factory });
    return PreferencesCard;
  },
};
