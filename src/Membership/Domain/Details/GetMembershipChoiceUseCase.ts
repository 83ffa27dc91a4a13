import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IMembershipRepositoryType, type IMembershipRepository, type MembershipPlan } from '#/Membership/Data/types';
import type { IGetMembershipChoiceUseCase } from '../types';

@injectable({ dependencies: [IMembershipRepositoryType, IConfigurationRepositoryType] })
export class GetMembershipChoiceUseCase implements IGetMembershipChoiceUseCase {
  private isShown = false;

  constructor(
    private readonly repository: Pick<IMembershipRepository, 'getMembershipChoice'>,
    { configuration }: Pick<IConfigurationRepository, 'configuration'>,
  ) {
    // It comes anew with each region and language: what is on offer there takes the place of the former plan.
    configuration.observe(this, () => {
      if (this.isShown) this.execute().catch(reportError);
    });
  }

  execute(): Promise<Observable<MembershipPlan | null>> {
    this.isShown = true;
    return this.repository.getMembershipChoice();
  }
}
