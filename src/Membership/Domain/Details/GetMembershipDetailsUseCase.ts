import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import { isOnSale } from '#/Membership/Data/describeMembership';
import {
  IMembershipRepositoryType,
  type IMembershipRepository,
  type MembershipDetails,
  type MembershipPlan,
} from '#/Membership/Data/types';
import { IGetUserUseCaseType, type IGetUserUseCase, type MembershipUser } from '#/Membership/types';
import {
  IGetMembershipChoiceUseCaseType,
  IGetMembershipStatusUseCaseType,
  type IGetMembershipChoiceUseCase,
  type IGetMembershipDetailsUseCase,
  type IGetMembershipStatusUseCase,
} from '../types';

@injectable({
  dependencies: [
    IMembershipRepositoryType,
    IGetMembershipStatusUseCaseType,
    IGetMembershipChoiceUseCaseType,
    IConfigurationRepositoryType,
    IGetUserUseCaseType,
  ],
})
export class GetMembershipDetailsUseCase implements IGetMembershipDetailsUseCase {
  private following: Handle | undefined;
  private user: Observable<MembershipUser | null> | undefined;

  constructor(
    private readonly repository: IMembershipRepository,
    private readonly status: IGetMembershipStatusUseCase,
    private readonly getPlan: IGetMembershipChoiceUseCase,
    { configuration }: Pick<IConfigurationRepository, 'configuration'>,
    private readonly getUser?: IGetUserUseCase,
  ) {
    // It comes anew with each region and language, and names the service that is sold there.
    configuration.observe(this, () => {
      if (this.user) this.compose(this.user).catch(reportError);
    });
  }

  async execute(): Promise<Observable<MembershipDetails>> {
    if (!this.getUser) throw new Error('Can not load user!');
    const user = (this.user = await this.getUser.execute());
    this.following?.unsubscribe();
    let first: Promise<Observable<MembershipDetails>> | undefined;
    this.following = user.observe(this, () => {
      const details = this.compose(user);
      // The caller hears of the first one, and nobody waits for those that follow.
      if (first) details.catch(reportError);
      else first = details;
    });
    // The page that has asked may have closed meanwhile: then nothing is followed.
    return first ?? this.compose(user);
  }

  private async compose(user: Observable<MembershipUser | null>): Promise<Observable<MembershipDetails>> {
    // The customer's record may have changed while the plan was on its way.
    const getStatus = () => this.status.getMembershipStatus(user.value?.membership);
    const plan = await this.getPlan.execute().catch((failure: unknown) => {
      if (isOnSale(getStatus())) throw failure;
      // Members have it already. Without this page they could not cancel.
      return new Observable<MembershipPlan | null>(null);
    });
    return this.repository.getMembershipDetails(plan, getStatus());
  }
}
