import type { Provider } from '#/Core/Frame/Container/Provider';
import { TipAnalyticsEventsRepository } from './Data/TipAnalyticsEventsRepository';
import { TipConfigurationRepository } from './Data/TipConfigurationRepository';
import { TipEventsRepository } from './Data/TipEventsRepository';
import { TipRepository } from './Data/TipRepository';
import {
  ITipAnalyticsEventsRepositoryType,
  ITipConfigurationRepositoryType,
  ITipEventsRepositoryType,
  ITipRepositoryType,
} from './Data/types';
import { AddTipUseCase } from './Domain/AddTipUseCase';
import { ContinueUseCase } from './Domain/ContinueUseCase';
import { CoordinatorService } from './Domain/CoordinatorService';
import { GetTipStateUseCase } from './Domain/GetTipStateUseCase';
import { SendTipUseCase } from './Domain/SendTipUseCase';
import { SetTipOptionUseCase } from './Domain/SetTipOptionUseCase';
import { TryAgainUseCase } from './Domain/TryAgainUseCase';
import {
  IAddTipUseCaseType,
  IContinueUseCaseType,
  ICoordinatorServiceType,
  IGetTipStateUseCaseType,
  ISendTipUseCaseType,
  ISetTipOptionUseCaseType,
  ITryAgainUseCaseType,
} from './Domain/types';
import { RootScreenViewModel } from './Presentation/Root/RootScreenViewModel';
import { TipModalScreenViewModel } from './Presentation/Root/TipModalScreenViewModel';
import { StatusScreenViewModel } from './Presentation/Screens/StatusScreenViewModel';
import { TipScreenViewModel } from './Presentation/Screens/TipScreenViewModel';
import {
  IRootScreenViewModelType,
  IStatusScreenViewModelType,
  ITipModalScreenViewModelType,
  ITipScreenViewModelType,
} from './Presentation/types';

/** What the tips' screens work with. It comes with the first tip. */
export function bindTips(provider: Provider): void {
  provider.bind(ITipRepositoryType).with(() => TipRepository);
  provider.bind(ITipEventsRepositoryType).with(() => TipEventsRepository);
  provider.bind(ITipConfigurationRepositoryType).with(() => TipConfigurationRepository);
  provider.bind(ITipAnalyticsEventsRepositoryType).with(() => TipAnalyticsEventsRepository);
  provider.bind(ICoordinatorServiceType).with(() => CoordinatorService);
  bindUseCases(provider);
  provider.bind(IRootScreenViewModelType).with(() => RootScreenViewModel);
  provider.bind(ITipModalScreenViewModelType).with(() => TipModalScreenViewModel);
  provider.bind(ITipScreenViewModelType).with(() => TipScreenViewModel);
  provider.bind(IStatusScreenViewModelType).with(() => StatusScreenViewModel);
}

function bindUseCases(provider: Provider): void {
  provider.bind(IGetTipStateUseCaseType).with(() => GetTipStateUseCase);
  provider.bind(ISetTipOptionUseCaseType).with(() => SetTipOptionUseCase);
  provider.bind(ISendTipUseCaseType).with(() => SendTipUseCase);
  provider.bind(ITryAgainUseCaseType).with(() => TryAgainUseCase);
  provider.bind(IContinueUseCaseType).with(() => ContinueUseCase);
  provider.bind(IAddTipUseCaseType).with(() => AddTipUseCase);
}
