import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ShareOption } from '#/Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import {
  IGetReferralCodeUseCaseType,
  IGetReferralStatsUseCaseType,
  type IGetReferralCodeUseCase,
  type IGetReferralStatsUseCase,
} from '#/Membership/Domain/types';
import { createPart, followCustomer } from '../followCustomer';
import type { IInviteScreenViewModel, InviteScreenViewData } from './types';

@injectable({
  dependencies: [
    IGetReferralCodeUseCaseType,
    IGetReferralStatsUseCaseType,
    ICoreCoordinatorServiceType,
    IAuthRepositoryType,
    ILocalizationRepositoryType,
  ],
})
export class InviteScreenViewModel extends ViewModel<InviteScreenViewData> implements IInviteScreenViewModel {
  constructor(
    getReferralCode: IGetReferralCodeUseCase,
    getReferralStats: IGetReferralStatsUseCase,
    core: ICoreCoordinatorService,
    session: IAuthRepository,
    localization: ILocalizationRepository,
  ) {
    super({ hasSuccessCopyPopUp: false, referralCode: '', referralStats: [] });
    followCustomer(this, core, session, localization, [
      createPart(this, getReferralCode, (referralCode) => this.updateViewData({ referralCode })),
      createPart(this, getReferralStats, (referralStats) => this.updateViewData({ referralStats })),
    ]);
  }

  readonly onShare = ({ key }: ShareOption): void => this.updateViewData({ hasSuccessCopyPopUp: key === 'copy' });
  readonly hideCopyPopUp = (): void => this.updateViewData({ hasSuccessCopyPopUp: false });
}
