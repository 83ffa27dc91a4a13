import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { MembershipConfig } from '../MembershipConfig';
import type { AvailableCredits, CreditActivity, CreditExplain, ICreditsRepository, Slide } from './types';

const none: AvailableCredits = { total: 0, totalFormatted: '' };

/** The customer's credit, and what the business explains of it. */
@injectable({
  type: 'singleton',
  dependencies: [IAPIHTTPDataSourceType, IConfigurationRepositoryType, IAuthRepositoryType],
})
export class CreditsRepository implements ICreditsRepository {
  readonly creditActivities = new Observable<CreditActivity[]>([]);
  readonly availableCredits = new Observable(none);
  readonly creditsExplains = new Observable<CreditExplain[]>([]);

  constructor(
    private readonly api: IAPIHTTPDataSource,
    { configuration }: IConfigurationRepository,
    session: IAuthRepository,
  ) {
    configuration.observe(this, ({ [MembershipConfig.moduleName]: membership }) => {
      const explains: ConfiguredExplain[] = membership?.components?.credits_screen?.explains ?? [];
      this.creditsExplains.next(explains.map(createExplain));
    });
    session.onSessionChange(this, () => {
      this.creditActivities.next([]);
      this.availableCredits.next(none);
    });
  }

  async getCreditsExplains(): Promise<Observable<CreditExplain[]>> {
    return this.creditsExplains;
  }

  async getCreditActivities(): Promise<Observable<CreditActivity[]>> {
    const { data } = await this.api.get<CreditActivity[]>({ path: 'credit_activity' });
    return this.creditActivities.next(data ?? []);
  }

  async getAvailableCredits(): Promise<Observable<AvailableCredits>> {
    const { data } = await this.api.get<{ credit?: number; credit_formatted?: string }>({ path: 'user' });
    return this.availableCredits.next({ total: data?.credit ?? 0, totalFormatted: data?.credit_formatted ?? '' });
  }
}

type ConfiguredExplain = Omit<CreditExplain, 'id' | 'slides'> & { slides?: Array<Omit<Slide, 'id'>> };

const createExplain = (explain: ConfiguredExplain, id: number): CreditExplain => ({
  ...explain,
  id,
  slides: (explain.slides ?? []).map((slide, place) => ({ ...slide, id: place })),
});
