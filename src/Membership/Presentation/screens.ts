import type { Provider } from '#/Core/Frame/Container/Provider';
import { InviteRepository } from '../Data/InviteRepository';
import { MembershipEventsRepository } from '../Data/MembershipEventsRepository';
import { MembershipRepository } from '../Data/MembershipRepository';
import { IInviteRepositoryType, IMembershipEventsRepositoryType, IMembershipRepositoryType } from '../Data/types';
import { ProcessMembershipUseCase } from '../Domain/Buying/ProcessMembershipUseCase';
import { PurchaseService } from '../Domain/Buying/PurchaseService';
import { SubscribeMembershipUseCase } from '../Domain/Buying/SubscribeMembershipUseCase';
import { GetMembershipChoiceUseCase } from '../Domain/Details/GetMembershipChoiceUseCase';
import { GetMembershipDetailsUseCase } from '../Domain/Details/GetMembershipDetailsUseCase';
import { GetMembershipStatusUseCase } from '../Domain/Details/GetMembershipStatusUseCase';
import { GetReferralCodeUseCase, GetReferralStatsUseCase } from '../Domain/Opening/inviteUseCases';
import { NavigateToInviteUseCase, NavigateToMembershipUseCase } from '../Domain/Opening/navigateUseCases';
import { PrepareInviteUseCase } from '../Domain/Opening/PrepareInviteUseCase';
import { PrepareOfferUseCase } from '../Domain/Opening/PrepareOfferUseCase';
import {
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
  ISubscribeMembershipUseCaseType,
} from '../Domain/types';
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

export const views = {
  RootScreenComponent: () => RootScreenComponent,
  InviteScreenComponent: () => InviteScreenComponent,
  MembershipModalScreenComponent: () => MembershipModalScreenComponent,
  MembershipScreenComponent: () => MembershipScreenComponent,
};

/** The view models, and what they and other modules ask. */
export function bind(provider: Provider): void {
  bindRepositories(provider);
  bindUseCases(provider);
  provider.bind(IRootScreenViewModelType).with(() => RootScreenViewModel);
  provider.bind(IInviteScreenViewModelType).with(() => InviteScreenViewModel);
  provider.bind(IMembershipModalScreenViewModelType).with(() => MembershipModalScreenViewModel);
  provider.bind(IMembershipScreenViewModelType).with(() => MembershipScreenViewModel);
}

function bindRepositories(provider: Provider): void {
  provider.bind(IMembershipRepositoryType).with(() => MembershipRepository);
  provider.bind(IInviteRepositoryType).with(() => InviteRepository);
  provider.bind(IMembershipEventsRepositoryType).with(() => MembershipEventsRepository);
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
}
