import type { Provider } from '#/Core/Frame/Container/Provider';
import { CreditsRepository } from '../Data/CreditsRepository';
import { InviteRepository } from '../Data/InviteRepository';
import { MembershipRepository } from '../Data/MembershipRepository';
import { ICreditsRepositoryType, IInviteRepositoryType, IMembershipRepositoryType } from '../Data/types';
import { ProcessMembershipUseCase } from '../Domain/Buying/ProcessMembershipUseCase';
import { PurchaseService } from '../Domain/Buying/PurchaseService';
import { SubscribeMembershipUseCase } from '../Domain/Buying/SubscribeMembershipUseCase';
import { CancelMembershipUseCase } from '../Domain/Cancelling/CancelMembershipUseCase';
import { GetCancelMembershipChoiceItemsUseCase } from '../Domain/Cancelling/GetCancelMembershipChoiceItemsUseCase';
import {
  GetAvailableCreditsUseCase,
  GetCreditActivitiesUseCase,
  GetCreditsExplainsUseCase,
} from '../Domain/Credits/creditsUseCases';
import { ShowSlideshowUseCase } from '../Domain/Credits/ShowSlideshowUseCase';
import { GetMembershipChoiceUseCase } from '../Domain/Details/GetMembershipChoiceUseCase';
import { GetMembershipDetailsUseCase } from '../Domain/Details/GetMembershipDetailsUseCase';
import { GetMembershipStatusUseCase } from '../Domain/Details/GetMembershipStatusUseCase';
import { GetReferralCodeUseCase, GetReferralStatsUseCase } from '../Domain/Opening/inviteUseCases';
import { NavigateToInviteUseCase, NavigateToMembershipUseCase } from '../Domain/Opening/navigateUseCases';
import { PrepareInviteUseCase } from '../Domain/Opening/PrepareInviteUseCase';
import { PrepareOfferUseCase } from '../Domain/Opening/PrepareOfferUseCase';
import {
  ICancelMembershipUseCaseType,
  IGetAvailableCreditsUseCaseType,
  IGetCancelMembershipChoiceItemsUseCaseType,
  IGetCreditActivitiesUseCaseType,
  IGetCreditsExplainsUseCaseType,
  IGetMembershipChoiceUseCaseType,
  IGetMembershipDetailsUseCaseType,
  IGetMembershipStatusUseCaseType,
  IGetReferralCodeUseCaseType,
  IGetReferralStatsUseCaseType,
  INavigateToInviteUseCaseType,
  INavigateToMembershipUseCaseType,
  IPrepareInviteUseCaseType,
  IPrepareOfferUseCaseType,
  IProcessMembershipUseCaseType,
  IPurchaseServiceType,
  IShowSlideshowUseCaseType,
  ISubscribeMembershipUseCaseType,
} from '../Domain/types';
import { CancelMembershipScreenComponent } from './Cancelling/CancelMembershipScreenComponent';
import { CancelMembershipScreenViewModel } from './Cancelling/CancelMembershipScreenViewModel';
import { ICancelMembershipScreenViewModelType } from './Cancelling/types';
import { CreditsScreenComponent } from './Credits/CreditsScreenComponent';
import { CreditsScreenViewModel } from './Credits/CreditsScreenViewModel';
import { ICreditsScreenViewModelType } from './Credits/types';
import { InviteScreenComponent } from './Invite/InviteScreenComponent';
import { InviteScreenViewModel } from './Invite/InviteScreenViewModel';
import { IInviteScreenViewModelType } from './Invite/types';
import { MembershipModalScreenComponent } from './Offer/MembershipModalScreenComponent';
import { MembershipModalScreenViewModel } from './Offer/MembershipModalScreenViewModel';
import { IMembershipModalScreenViewModelType } from './Offer/types';
import { MembershipScreenComponent } from './Plan/MembershipScreenComponent';
import { MembershipScreenViewModel } from './Plan/MembershipScreenViewModel';
import { IMembershipScreenViewModelType } from './Plan/types';
import { RootScreenComponent } from './Root/RootScreenComponent';
import { RootScreenViewModel } from './Root/RootScreenViewModel';
import { IRootScreenViewModelType } from './Root/types';
import { SlideshowScreenView } from './Slideshow/SlideshowScreenView';

export const views = {
  RootScreenComponent: () => RootScreenComponent,
  CancelMembershipScreenComponent: () => CancelMembershipScreenComponent,
  CreditsScreenComponent: () => CreditsScreenComponent,
  InviteScreenComponent: () => InviteScreenComponent,
  MembershipModalScreenComponent: () => MembershipModalScreenComponent,
  MembershipScreenComponent: () => MembershipScreenComponent,
  SlideshowScreenView: () => SlideshowScreenView,
};

/** The view models, and what they and other modules ask. */
export function bind(provider: Provider): void {
  bindRepositories(provider);
  bindUseCases(provider);
  provider.bind(IRootScreenViewModelType).with(() => RootScreenViewModel);
  provider.bind(ICancelMembershipScreenViewModelType).with(() => CancelMembershipScreenViewModel);
  provider.bind(ICreditsScreenViewModelType).with(() => CreditsScreenViewModel);
  provider.bind(IInviteScreenViewModelType).with(() => InviteScreenViewModel);
  provider.bind(IMembershipModalScreenViewModelType).with(() => MembershipModalScreenViewModel);
  provider.bind(IMembershipScreenViewModelType).with(() => MembershipScreenViewModel);
}

function bindRepositories(provider: Provider): void {
  provider.bind(IMembershipRepositoryType).with(() => MembershipRepository);
  provider.bind(ICreditsRepositoryType).with(() => CreditsRepository);
  provider.bind(IInviteRepositoryType).with(() => InviteRepository);
}

function bindUseCases(provider: Provider): void {
  provider.bind(IGetMembershipStatusUseCaseType).with(() => GetMembershipStatusUseCase);
  provider.bind(IGetMembershipChoiceUseCaseType).with(() => GetMembershipChoiceUseCase);
  provider.bind(IGetMembershipDetailsUseCaseType).with(() => GetMembershipDetailsUseCase);
  provider.bind(IPurchaseServiceType).with(() => PurchaseService);
  provider.bind(IProcessMembershipUseCaseType).with(() => ProcessMembershipUseCase);
  provider.bind(ISubscribeMembershipUseCaseType).with(() => SubscribeMembershipUseCase);
  provider.bind(IPrepareOfferUseCaseType).with(() => PrepareOfferUseCase);
  provider.bind(IPrepareInviteUseCaseType).with(() => PrepareInviteUseCase);
  provider.bind(INavigateToInviteUseCaseType).with(() => NavigateToInviteUseCase);
  provider.bind(INavigateToMembershipUseCaseType).with(() => NavigateToMembershipUseCase);
  provider.bind(IGetReferralCodeUseCaseType).with(() => GetReferralCodeUseCase);
  provider.bind(IGetReferralStatsUseCaseType).with(() => GetReferralStatsUseCase);
  provider.bind(IGetCreditActivitiesUseCaseType).with(() => GetCreditActivitiesUseCase);
  provider.bind(IGetAvailableCreditsUseCaseType).with(() => GetAvailableCreditsUseCase);
  provider.bind(IGetCreditsExplainsUseCaseType).with(() => GetCreditsExplainsUseCase);
  provider.bind(IShowSlideshowUseCaseType).with(() => ShowSlideshowUseCase);
  provider.bind(IGetCancelMembershipChoiceItemsUseCaseType).with(() => GetCancelMembershipChoiceItemsUseCase);
  provider.bind(ICancelMembershipUseCaseType).with(() => CancelMembershipUseCase);
}
