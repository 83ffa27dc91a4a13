import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ShareOption } from '#/Core/Frame/Contracts/configuration';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import {
  IGetReferralCodeUseCaseType,
  IGetReferralStatsUseCaseType,
  type IGetReferralCodeUseCase,
  type IGetReferralStatsUseCase,
} from '#/Membership/Domain/types';
import type { IInviteScreenViewModel, InviteScreenViewData } from './types';

@injectable({ dependencies: [IGetReferralCodeUseCaseType, IGetReferralStatsUseCaseType, IAuthRepositoryType] })
export class InviteScreenViewModel extends ViewModel<InviteScreenViewData> implements IInviteScreenViewModel {
  private readonly following = new Map<string, Handle>();

  constructor(
    private readonly getReferralCode: IGetReferralCodeUseCase,
    private readonly getReferralStats: IGetReferralStatsUseCase,
    session: IAuthRepository,
  ) {
    super({ hasSuccessCopyPopUp: false, referralCode: '', referralStats: [] });
    // Beside the menu the page stays open while one customer signs out and the next one in.
    session.getSID().observe(this, (sid) => {
      if (sid) this.load();
    });
  }

  readonly onShare = ({ key }: ShareOption): void => this.updateViewData({ hasSuccessCopyPopUp: key === 'copy' });
  readonly hideCopyPopUp = (): void => this.updateViewData({ hasSuccessCopyPopUp: false });

  private load(): void {
    this.follow(this.getReferralCode.execute(), 'referralCode');
    this.follow(this.getReferralStats.execute(), 'referralStats');
  }

  private follow<Name extends keyof InviteScreenViewData>(
    loading: Promise<Observable<InviteScreenViewData[Name]>>,
    name: Name,
  ): void {
    loading.then(
      (loaded) => {
        this.following.get(name)?.unsubscribe();
        this.following.set(
          name,
          loaded.observe(this, (value) => this.updateViewData({ [name]: value })),
        );
      },
      () => {}, // The customer has read what went wrong.
    );
  }
}
