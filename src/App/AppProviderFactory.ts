import { Application } from '../Core/Frame/Application/Application';
import type { Provider } from '../Core/Frame/Container/Provider';
import type { ProxyReference } from '../Core/Frame/Container/types';
import { AppConfig } from './AppConfig';
import { AppConfigurationRepository } from './Data/AppConfigurationRepository';
import { AppEventsRepository } from './Data/AppEventsRepository';
import { MenuRepository } from './Data/MenuRepository';
import { IAppConfigurationRepositoryType, IAppEventsRepositoryType, IMenuRepositoryType } from './Data/types';
import { CoordinatorService } from './Domain/CoordinatorService';
import { AppEventsService } from './Domain/Events/AppEventsService';
import { InitApplicationUseCase } from './Domain/InitApplicationUseCase';
import { ReloadFavouritesMenuUseCase } from './Domain/Menu/ReloadFavouritesMenuUseCase';
import { SearchMenuContentUseCase } from './Domain/Menu/SearchMenuContentUseCase';
import { GetTemplateUseCase } from './Domain/Templates/GetTemplateUseCase';
import { OnPressTemplateItemUseCase } from './Domain/Templates/OnPressTemplateItemUseCase';
import { GetDefaultDatetimeFormattingUseCase } from './Domain/Texts/GetDefaultDatetimeFormattingUseCase';
import {
  IAppEventsServiceType,
  ICoordinatorServiceType,
  ICoordinatorType,
  IGetDefaultDatetimeFormattingUseCaseType,
  IGetTemplateUseCaseType,
  IInitApplicationUseCaseType,
  IOnPressTemplateItemUseCaseType,
  IReloadFavouritesMenuUseCaseType,
  ISearchMenuContentUseCaseType,
} from './Domain/types';
import { MenuStackScreenViewModel } from './Presentation/Menu/MenuStackScreenViewModel';
import { IMenuStackScreenViewModelType } from './Presentation/Menu/types';
import { Coordinator } from './Presentation/Coordinator';
import { RootScreenViewModel } from './Presentation/Root/RootScreenViewModel';
import { IRootScreenViewModelType } from './Presentation/Root/types';
import { TemplateScreenViewModel } from './Presentation/Templates/TemplateScreenViewModel';
import { ITemplateScreenViewModelType } from './Presentation/Templates/types';

/** Fills the shell's provider. `contracts` are what its classes ask of other modules. */
export const AppProviderFactory = {
  create(contracts: readonly ProxyReference[] = []): Provider {
    const provider = Application.createProvider(AppConfig.provider);
    bindRepositories(provider);
    bindUseCases(provider);
    bindViewModels(provider);
    bindServices(provider);
    for (const contract of contracts) provider.bind(contract.type).withProxy(contract);
    provider.forceUseSyncResolve();
    return provider;
  },
};

function bindRepositories(provider: Provider): void {
  provider.bind(IAppConfigurationRepositoryType).with(AppConfigurationRepository);
  provider.bind(IMenuRepositoryType).with(MenuRepository);
  provider.bind(IAppEventsRepositoryType).with(AppEventsRepository);
}

function bindUseCases(provider: Provider): void {
  provider.bind(IInitApplicationUseCaseType).with(InitApplicationUseCase);
  provider.bind(IOnPressTemplateItemUseCaseType).with(OnPressTemplateItemUseCase);
  provider.bind(IGetTemplateUseCaseType).with(GetTemplateUseCase);
  provider.bind(ISearchMenuContentUseCaseType).with(SearchMenuContentUseCase);
  provider.bind(IReloadFavouritesMenuUseCaseType).with(ReloadFavouritesMenuUseCase);
  provider.bind(IGetDefaultDatetimeFormattingUseCaseType).with(GetDefaultDatetimeFormattingUseCase);
}

function bindViewModels(provider: Provider): void {
  provider.bind(IRootScreenViewModelType).with(RootScreenViewModel);
  provider.bind(ITemplateScreenViewModelType).with(TemplateScreenViewModel);
  provider.bind(IMenuStackScreenViewModelType).with(MenuStackScreenViewModel);
}

function bindServices(provider: Provider): void {
  provider.bind(ICoordinatorServiceType).with(CoordinatorService);
  provider.bind(IAppEventsServiceType).with(AppEventsService);
  provider.bind(ICoordinatorType).with(Coordinator);
}
