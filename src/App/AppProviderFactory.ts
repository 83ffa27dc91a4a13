import { Application } from '#/Core/Frame/Application/Application';
import type { Provider } from '#/Core/Frame/Container/Provider';
import type { ProxyReference } from '#/Core/Frame/Container/types';
import { AppConfig } from './AppConfig';
import { AppConfigurationRepository } from './Data/AppConfigurationRepository';
import { AppEventsRepository } from './Data/AppEventsRepository';
import { ClassEventsRepository } from './Data/ClassEvents/ClassEventsRepository';
import { IClassEventsRepositoryType } from './Data/ClassEvents/types';
import { MenuRepository } from './Data/MenuRepository';
import { IAppConfigurationRepositoryType, IAppEventsRepositoryType, IMenuRepositoryType } from './Data/types';
import { AppEventsService } from './Domain/AppEventsService';
import { PrepareClassEventUseCase } from './Domain/ClassEvents/PrepareClassEventUseCase';
import { IPrepareClassEventUseCaseType } from './Domain/ClassEvents/types';
import { CoordinatorService } from './Domain/CoordinatorService';
import {
  NavigateToLicenseAgreementsUseCase,
  NavigateToPrivacyPolicyUseCase,
} from './Domain/ForModules/legalPageNavigation';
import { OnboardingActionUseCase } from './Domain/ForModules/OnboardingActionUseCase';
import { RequireMembershipUseCase } from './Domain/ForModules/RequireMembershipUseCase';
import {
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
  IOnboardingActionUseCaseType,
  IRequireMembershipUseCaseType,
  OnboardingAction,
} from './Domain/ForModules/types';
import { GetBuildInformationUseCase } from './Domain/Information/GetBuildInformationUseCase';
import { GetLicenseAgreementUseCase, GetPrivacyPolicyUseCase } from './Domain/Information/legalPageUseCases';
import {
  IGetBuildInformationUseCaseType,
  IGetLicenseAgreementUseCaseType,
  IGetPrivacyPolicyUseCaseType,
} from './Domain/Information/types';
import { InitApplicationUseCase } from './Domain/InitApplicationUseCase';
import { MenuService } from './Domain/Menu/MenuService';
import { ReloadFavouritesMenuUseCase } from './Domain/Menu/ReloadFavouritesMenuUseCase';
import { SearchMenuContentUseCase } from './Domain/Menu/SearchMenuContentUseCase';
import { IMenuServiceType, IReloadFavouritesMenuUseCaseType, ISearchMenuContentUseCaseType } from './Domain/Menu/types';
import { GetApplicationVersionUseCase } from './Domain/Options/GetApplicationVersionUseCase';
import { GetAutomatedInfoUseCase } from './Domain/Options/GetAutomatedInfoUseCase';
import { GetBuildInformationOptionUseCase } from './Domain/Options/GetBuildInformationOptionUseCase';
import { GetLanguageOptionUseCase } from './Domain/Options/GetLanguageOptionUseCase';
import { GetLoginOptionUseCase } from './Domain/Options/GetLoginOptionUseCase';
import {
  IGetApplicationVersionUseCaseType,
  IGetAutomatedInfoUseCaseType,
  IGetBuildInformationOptionUseCaseType,
  IGetLanguageOptionUseCaseType,
  IGetLoginOptionUseCaseType,
} from './Domain/Options/types';
import { Destinations } from './Domain/Routing/Destinations';
import { LinkService } from './Domain/Routing/LinkService';
import { OpenAccountUseCase } from './Domain/Routing/OpenAccountUseCase';
import { OpenBookingUseCase } from './Domain/Routing/OpenBookingUseCase';
import { OpenSignInUseCase } from './Domain/Routing/OpenSignInUseCase';
import { RequireNotificationPermissionsUseCase } from './Domain/Routing/RequireNotificationPermissionsUseCase';
import { RequireSignInUseCase } from './Domain/Routing/RequireSignInUseCase';
import { SignOutUseCase } from './Domain/Routing/SignOutUseCase';
import {
  IDestinationsType,
  ILinkServiceType,
  IOpenAccountUseCaseType,
  IOpenBookingUseCaseType,
  IOpenSignInUseCaseType,
  IRequireNotificationPermissionsUseCaseType,
  IRequireSignInUseCaseType,
  ISignOutUseCaseType,
} from './Domain/Routing/types';
import { ConfirmLinkUseCase } from './Domain/Start/ConfirmLinkUseCase';
import { FollowSessionUseCase } from './Domain/Start/FollowSessionUseCase';
import { GetIntroVideoUseCase } from './Domain/Start/GetIntroVideoUseCase';
import { LaunchLinkService } from './Domain/Start/LaunchLinkService';
import { OfflineStartService } from './Domain/Start/OfflineStartService';
import { OnboardingService } from './Domain/Start/OnboardingService';
import { OpenFirstScreenUseCase } from './Domain/Start/OpenFirstScreenUseCase';
import { OpenLinkedScreenUseCase } from './Domain/Start/OpenLinkedScreenUseCase';
import { ReactionsService } from './Domain/Start/ReactionsService';
import { ReadAddressUseCase } from './Domain/Start/ReadAddressUseCase';
import { ReceivedLinkService } from './Domain/Start/ReceivedLinkService';
import { SignInFromLinkUseCase } from './Domain/Start/SignInFromLinkUseCase';
import { StartService } from './Domain/Start/StartService';
import { StartWebUseCase } from './Domain/Start/StartWebUseCase';
import {
  IConfirmLinkUseCaseType,
  IFollowSessionUseCaseType,
  IGetIntroVideoUseCaseType,
  ILaunchLinkServiceType,
  IOfflineStartServiceType,
  IOnboardingServiceType,
  IOpenFirstScreenUseCaseType,
  IOpenLinkedScreenUseCaseType,
  IReactionsServiceType,
  IReadAddressUseCaseType,
  IReceivedLinkServiceType,
  ISignInFromLinkUseCaseType,
  IStartServiceType,
  IStartWebUseCaseType,
} from './Domain/Start/types';
import { GetDefaultDatetimeFormattingUseCase } from './Domain/Templates/GetDefaultDatetimeFormattingUseCase';
import { GetTemplateUseCase } from './Domain/Templates/GetTemplateUseCase';
import { OnPressTemplateItemUseCase } from './Domain/Templates/OnPressTemplateItemUseCase';
import {
  IGetDefaultDatetimeFormattingUseCaseType,
  IGetTemplateUseCaseType,
  IOnPressTemplateItemUseCaseType,
} from './Domain/Templates/types';
import {
  IAppEventsServiceType,
  ICoordinatorServiceType,
  ICoordinatorType,
  IInitApplicationUseCaseType,
} from './Domain/types';
import { Coordinator } from './Presentation/Coordinator';
import {
  LicenseAgreementScreenViewModel,
  PrivacyPolicyScreenViewModel,
} from './Presentation/Information/legalPageViewModels';
import { RightsFooterViewModel } from './Presentation/Information/RightsFooterViewModel';
import {
  ILicenseAgreementScreenViewModelType,
  IPrivacyPolicyScreenViewModelType,
  IRightsFooterViewModelType,
} from './Presentation/Information/types';
import { IntroScreenViewModel } from './Presentation/Intro/IntroScreenViewModel';
import { IIntroScreenViewModelType } from './Presentation/Intro/types';
import { MenuStackScreenViewModel } from './Presentation/Menu/MenuStackScreenViewModel';
import { IMenuStackScreenViewModelType } from './Presentation/Menu/types';
import { MoreScreenViewModel } from './Presentation/More/MoreScreenViewModel';
import { RoutesListViewModel } from './Presentation/More/RoutesListViewModel';
import { SettingsFabViewModel } from './Presentation/More/SettingsFabViewModel';
import {
  IMoreScreenViewModelType,
  IRoutesListViewModelType,
  ISettingsFabViewModelType,
} from './Presentation/More/types';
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
  provider.bind(IAppConfigurationRepositoryType).with(() => AppConfigurationRepository);
  provider.bind(IMenuRepositoryType).with(() => MenuRepository);
  provider.bind(IAppEventsRepositoryType).with(() => AppEventsRepository);
  provider.bind(IClassEventsRepositoryType).with(() => ClassEventsRepository);
}

function bindUseCases(provider: Provider): void {
  provider.bind(IInitApplicationUseCaseType).with(() => InitApplicationUseCase);
  provider.bind(IOnPressTemplateItemUseCaseType).with(() => OnPressTemplateItemUseCase);
  provider.bind(IGetTemplateUseCaseType).with(() => GetTemplateUseCase);
  provider.bind(IPrepareClassEventUseCaseType).with(() => PrepareClassEventUseCase);
  provider.bind(IGetBuildInformationUseCaseType).with(() => GetBuildInformationUseCase);
  provider.bind(IGetLicenseAgreementUseCaseType).with(() => GetLicenseAgreementUseCase);
  provider.bind(IGetPrivacyPolicyUseCaseType).with(() => GetPrivacyPolicyUseCase);
  provider.bind(ISearchMenuContentUseCaseType).with(() => SearchMenuContentUseCase);
  provider.bind(IRequireMembershipUseCaseType).with(() => RequireMembershipUseCase);
  provider.bind(INavigateToLicenseAgreementsUseCaseType).with(() => NavigateToLicenseAgreementsUseCase);
  provider.bind(INavigateToPrivacyPolicyUseCaseType).with(() => NavigateToPrivacyPolicyUseCase);
  provider.bind(IReloadFavouritesMenuUseCaseType).with(() => ReloadFavouritesMenuUseCase);
  provider.bind(IGetLoginOptionUseCaseType).with(() => GetLoginOptionUseCase);
  provider.bind(IGetAutomatedInfoUseCaseType).with(() => GetAutomatedInfoUseCase);
  provider.bind(IGetBuildInformationOptionUseCaseType).with(() => GetBuildInformationOptionUseCase);
  provider.bind(IGetApplicationVersionUseCaseType).with(() => GetApplicationVersionUseCase);
  provider.bind(IGetLanguageOptionUseCaseType).with(() => GetLanguageOptionUseCase);
  provider.bind(IGetDefaultDatetimeFormattingUseCaseType).with(() => GetDefaultDatetimeFormattingUseCase);
  provider.bind(IOnboardingActionUseCaseType).with(() => OnboardingActionUseCase);
  provider.bind(IOpenAccountUseCaseType).with(() => OpenAccountUseCase);
  provider.bind(IOpenBookingUseCaseType).with(() => OpenBookingUseCase);
  provider.bind(IOpenSignInUseCaseType).with(() => OpenSignInUseCase);
  provider.bind(IRequireSignInUseCaseType).with(() => RequireSignInUseCase);
  provider.bind(ISignOutUseCaseType).with(() => SignOutUseCase);
  provider.bind(IStartWebUseCaseType).with(() => StartWebUseCase);
  provider.bind(IFollowSessionUseCaseType).with(() => FollowSessionUseCase);
  provider.bind(IGetIntroVideoUseCaseType).with(() => GetIntroVideoUseCase);
  provider.bind(IOpenFirstScreenUseCaseType).with(() => OpenFirstScreenUseCase);
  provider.bind(IOpenLinkedScreenUseCaseType).with(() => OpenLinkedScreenUseCase);
  provider.bind(IReadAddressUseCaseType).with(() => ReadAddressUseCase);
  provider.bind(IConfirmLinkUseCaseType).with(() => ConfirmLinkUseCase);
  provider.bind(ISignInFromLinkUseCaseType).with(() => SignInFromLinkUseCase);
  provider.bind(IRequireNotificationPermissionsUseCaseType).with(() => RequireNotificationPermissionsUseCase);
}

function bindViewModels(provider: Provider): void {
  provider.bind(IRootScreenViewModelType).with(() => RootScreenViewModel);
  provider.bind(ITemplateScreenViewModelType).with(() => TemplateScreenViewModel);
  provider.bind(IRoutesListViewModelType).with(() => RoutesListViewModel);
  provider.bind(ISettingsFabViewModelType).with(() => SettingsFabViewModel);
  provider.bind(IMoreScreenViewModelType).with(() => MoreScreenViewModel);
  provider.bind(IMenuStackScreenViewModelType).with(() => MenuStackScreenViewModel);
  provider.bind(ILicenseAgreementScreenViewModelType).with(() => LicenseAgreementScreenViewModel);
  provider.bind(IPrivacyPolicyScreenViewModelType).with(() => PrivacyPolicyScreenViewModel);
  provider.bind(IIntroScreenViewModelType).with(() => IntroScreenViewModel);
  provider.bind(IRightsFooterViewModelType).with(() => RightsFooterViewModel);
}

function bindServices(provider: Provider): void {
  provider.bind(ICoordinatorServiceType).with(() => CoordinatorService);
  provider.bind(ILaunchLinkServiceType).with(() => LaunchLinkService);
  provider.bind(IOfflineStartServiceType).with(() => OfflineStartService);
  provider.bind(IReceivedLinkServiceType).with(() => ReceivedLinkService);
  provider.bind(IMenuServiceType).with(() => MenuService);
  provider.bind(IStartServiceType).with(() => StartService);
  provider.bind(IOnboardingServiceType).with(() => OnboardingService);
  provider.bind(IReactionsServiceType).with(() => ReactionsService);
  provider.bind(ILinkServiceType).with(() => LinkService);
  provider.bind(IDestinationsType).with(() => Destinations);
  provider.bind(IAppEventsServiceType).with(() => AppEventsService);
  provider.bind(ICoordinatorType).with(() => Coordinator);
  provider.bind(IOnboardingActionUseCaseType).withAction(OnboardingAction);
}
