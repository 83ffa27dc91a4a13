import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { AppConfig } from './AppConfig';
import { AppProviderFactory } from './AppProviderFactory';
import { OnboardingAction } from './Domain/ForModules/types';
import { contract } from './Modules/contract';
import { modules } from './Modules/modules';
import { RootScreenView } from './Presentation/Root/RootScreenView';

/** Creates every module with what it needs of the others, and the shell with what it asks of them all. */
export const AppModuleComponentFactory = {
  /** Answers with the view of the whole application. Nothing is started before that is drawn. */
  create(options: ModuleOptions = {}): typeof RootScreenView {
    // Android can close the window of a living process and open it again: what the modules know by then stays.
    if (!Application.providers.get(AppConfig.provider)) {
      for (const module of modules) module.create({ payload: module.payload });
      const contracts = modules.flatMap(({ config, contracts }) => contracts.map((type) => contract(config, type)));
      const factory = () => AppProviderFactory.create(contracts);
      Application.providers.setProvider(AppConfig.provider, { factory, actions: [OnboardingAction] });
    }
    Application.update(AppConfig.moduleName, options);
    return RootScreenView;
  },
};
