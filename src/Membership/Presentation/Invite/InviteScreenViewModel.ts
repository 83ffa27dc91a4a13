import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ShareOption } from '#/Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import {
  IGetReferralCodeUseCaseType,
  IGetReferralStatsUseCaseType,
  type IGetReferralCodeUseCase,
  type IGetReferralStatsUseCase,
} from '#/Membership/Domain/types';
import { followCustomer } from '../followCustomer';
import type { IInviteScreenViewModel, InviteScreenViewData } from './types';

@injectable({
  dependencies: [
    IGetReferralCodeUseCaseType,
    IGetReferralStatsUseCaseType,
    IAuthRepositoryType,
    ILocalizationRepositoryType,
  ],
})
export class InviteScreenViewModel extends ViewModel<InviteScreenViewData> implements IInviteScreenViewModel {
  constructor(
    getReferralCode: IGetReferralCodeUseCase,
    getReferralStats: IGetReferralStatsUseCase,
    session: IAuthRepository,
    localization: ILocalizationRepository,
  ) {
    super({ hasSuccessCopyPopUp: false, referralCode: '', referralStats: [] });
    followCustomer(
      this,
      session,
      localization,
      () => getReferralCode.execute(),
      (referralCode) => this.updateViewData({ referralCode }),
    );
    followCustomer(
      this,
      session,
      localization,
      () => getReferralStats.execute(),
      (referralStats) => this.updateViewData({ referralStats }),
    );
  }

  readonly onShare = ({ key }: ShareOption): void => this.updateViewData({ hasSuccessCopyPopUp: key === 'copy' });
  readonly hideCopyPopUp = (): void => this.updateViewData({ hasSuccessCopyPopUp: false });
}
