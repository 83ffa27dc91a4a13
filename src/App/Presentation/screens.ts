/*
 * Gathers five screens and what they need from the container. The views are given out by name, and
 * bind ties each interface's token to its implementation, from the repository through the use
 * cases to the view models. Both work with functions instead of the imports themselves, so nothing
 * is built here. Binding has to come before a screen asks for its view model.
 */
import type { Provider } from '#/Core/Frame/Container/Provider';
import { RateRepository } from '../Data/Rate/RateRepository';
import { IRateRepositoryType } from '../Data/Rate/types';
import { GetClassEventUseCase } from '../Domain/ClassEvents/GetClassEventUseCase';
import { PressClassEventUseCase } from '../Domain/ClassEvents/PressClassEventUseCase';
import { IGetClassEventUseCaseType, IPressClassEventUseCaseType } from '../Domain/ClassEvents/types';
import { SelectLanguageUseCase } from '../Domain/Options/SelectLanguageUseCase';
import { ISelectLanguageUseCaseType } from '../Domain/Options/types';
import { GetRateOptionsUseCase } from '../Domain/Rate/GetRateOptionsUseCase';
import { SubmitRateUseCase } from '../Domain/Rate/SubmitRateUseCase';
import { IGetRateOptionsUseCaseType, ISubmitRateUseCaseType } from '../Domain/Rate/types';
import { ClassEventDetailsScreenComponent } from './ClassEvents/ClassEventDetailsScreenComponent';
import { ClassEventDetailsScreenViewModel } from './ClassEvents/ClassEventDetailsScreenViewModel';
import { IClassEventDetailsScreenViewModelType } from './ClassEvents/types';
import { BuildInformationScreenComponent } from './Information/BuildInformationScreenComponent';
import { BuildInformationScreenViewModel } from './Information/BuildInformationScreenViewModel';
import { LanguagesScreenComponent } from './Information/LanguagesScreenComponent';
import { LanguagesScreenViewModel } from './Information/LanguagesScreenViewModel';
import { RegionsScreenView } from './Information/RegionsScreenView';
import { IBuildInformationScreenViewModelType, ILanguagesScreenViewModelType } from './Information/types';
import { RateScreenComponent } from './Rate/RateScreenComponent';
import { RateScreenViewModel } from './Rate/RateScreenViewModel';
import { IRateScreenViewModelType } from './Rate/types';

/**
 * Each key is the name of the view it returns. Four of the views have a view model bound below;
 * RegionsScreenView has none here.
 */
export const views = {
  BuildInformationScreenComponent: () => BuildInformationScreenComponent,
  ClassEventDetailsScreenComponent: () => ClassEventDetailsScreenComponent,
  LanguagesScreenComponent: () => LanguagesScreenComponent,
  RateScreenComponent: () => RateScreenComponent,
  RegionsScreenView: () => RegionsScreenView,
};

/** What the views alone need. */
export function bind(provider: Provider): void {
  // The function hands over the import without calling it, so making the object is left to the
  // container. A new implementation needs its token bound here as well, since TypeScript can't
  // tell that a token was never bound.
  provider.bind(IRateRepositoryType).with(() => RateRepository);
  provider.bind(IGetRateOptionsUseCaseType).with(() => GetRateOptionsUseCase);
  provider.bind(ISubmitRateUseCaseType).with(() => SubmitRateUseCase);
  // Rates alone bring a repository; for class events and languages just use cases and view models
  // are bound.
  provider.bind(IGetClassEventUseCaseType).with(() => GetClassEventUseCase);
  provider.bind(IPressClassEventUseCaseType).with(() => PressClassEventUseCase);
  provider.bind(ISelectLanguageUseCaseType).with(() => SelectLanguageUseCase);
  provider.bind(IBuildInformationScreenViewModelType).with(() => BuildInformationScreenViewModel);
  provider.bind(IClassEventDetailsScreenViewModelType).with(() => ClassEventDetailsScreenViewModel);
  provider.bind(ILanguagesScreenViewModelType).with(() => LanguagesScreenViewModel);
  provider.bind(IRateScreenViewModelType).with(() => RateScreenViewModel);
}
