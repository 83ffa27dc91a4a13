import { Application } from '#/Core/Frame/Application/Application';
import type { Provider } from '#/Core/Frame/Container/Provider';
import { PreferencesConfigurationRepository } from './Data/PreferencesConfigurationRepository';
import { PreferencesRepository } from './Data/PreferencesRepository';
import { IPreferencesConfigurationRepositoryType, IPreferencesRepositoryType } from './Data/types';
import { GetChoicesUseCase } from './Domain/GetChoicesUseCase';
import { DisablePushNotificationsUseCase, EnablePushNotificationsUseCase } from './Domain/pushPreferenceUseCases';
import { SaveChoiceUseCase } from './Domain/SaveChoiceUseCase';
import { IGetChoicesUseCaseType, ISaveChoiceUseCaseType } from './Domain/types';
import { PreferencesConfig } from './PreferencesConfig';
import { RootScreenViewModel } from './Presentation/RootScreenViewModel';
import { IRootScreenViewModelType } from './Presentation/types';
import { IDisablePushNotificationsUseCaseType, IEnablePushNotificationsUseCaseType } from './types';

export const PreferencesProviderFactory = {
  create(): Provider {
    const provider = Application.createProvider(PreferencesConfig.provider);
    provider.bind(IPreferencesRepositoryType).with(() => PreferencesRepository);
    provider.bind(IPreferencesConfigurationRepositoryType).with(() => PreferencesConfigurationRepository);
    provider.bind(IGetChoicesUseCaseType).with(() => GetChoicesUseCase);
    provider.bind(ISaveChoiceUseCaseType).with(() => SaveChoiceUseCase);
    provider.bind(IEnablePushNotificationsUseCaseType).with(() => EnablePushNotificationsUseCase);
    provider.bind(IDisablePushNotificationsUseCaseType).with(() => DisablePushNotificationsUseCase);
    provider.bind(IRootScreenViewModelType).with(() => RootScreenViewModel);
    provider.forceUseSyncResolve();
    return provider;
  },
};
