import { injectable } from '#/Core/Frame/Container/injectable';
import { IApplicationRepositoryType, type IApplicationRepository } from '#/Core/Frame/Contracts/application';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { ReferralLink } from './referralLink';
import type { IInviteRepository, ReferralStat } from './types';

/** What a customer invites others with, and what that has come to. Whom the link credits is known by the session. */
@injectable({
  type: 'singleton',
  dependencies: [IAPIHTTPDataSourceType, IApplicationRepositoryType, IAuthRepositoryType, ILocalizationRepositoryType],
})
export class InviteRepository implements IInviteRepository {
  readonly referralCode = new Observable('');
  readonly referralStats = new Observable<ReferralStat[]>([]);

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly application: IApplicationRepository,
    private readonly session: IAuthRepository,
    localization: ILocalizationRepository,
  ) {
    session.onSessionChange(this, () => {
      this.referralStats.next([]);
      this.referralCode.next('');
    });
    // Their titles come in the language in which they were asked for.
    localization.getLanguage().observe(this, () => this.referralStats.next([]));
  }

  async getReferralCode(force?: boolean): Promise<Observable<string>> {
    if (!force && this.referralCode.value) return this.referralCode;
    const expectSession = this.session.createSessionCheck();
    const { data } = await this.api.get<{ referral_code?: string }>({ path: 'user' });
    const { shortLink } = await this.application.createShareLink({
      screen: ReferralLink,
      query: { code: data?.referral_code ?? '' },
    });
    // A link service knows no session, and may take its time.
    expectSession();
    return this.referralCode.next(shortLink);
  }

  async getReferralStats(force?: boolean): Promise<Observable<ReferralStat[]>> {
    if (!force && this.referralStats.value.length) return this.referralStats;
    const { data } = await this.api.get<ReferralStat[]>({ path: 'referral_stats' });
    return this.referralStats.next(data ?? []);
  }
}
