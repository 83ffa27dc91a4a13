import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { AppConfig } from './AppConfig';
import { AppProviderFactory } from './AppProviderFactory';
import { contracts } from './contracts';
import { OnboardingAction } from './Domain/ForModules/types';
import { registerMissingModules } from './missingModules';
import { RootScreenView } from './Presentation/Root/RootScreenView';

/** The one place that knows every module: each is created here, with what it needs of the others. */
export const AppModuleComponentFactory = {
  /** Answers with the view of the whole application. Nothing is started before that is drawn. */
  create(options: ModuleOptions = {}): typeof RootScreenView {
    // Android can close the window of a living process and open it again: what the modules know by then stays.
    if (!Application.providers.get(AppConfig.provider)) {
      registerMissingModules();
      const factory = () => AppProviderFactory.create(contracts);
      Application.providers.setProvider(AppConfig.provider, { factory, actions: [OnboardingAction] });
    }
    Application.update(AppConfig.moduleName, options);
    return RootScreenView;
  },
};
