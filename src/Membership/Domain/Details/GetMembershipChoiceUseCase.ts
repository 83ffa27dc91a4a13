import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IMembershipRepositoryType, type IMembershipRepository, type MembershipPlan } from '#/Membership/Data/types';
import type { IGetMembershipChoiceUseCase } from '../types';

@injectable({ dependencies: [IMembershipRepositoryType] })
export class GetMembershipChoiceUseCase implements IGetMembershipChoiceUseCase {
  constructor(private readonly repository: IMembershipRepository) {}

  execute(): Promise<Observable<MembershipPlan | null>> {
    return this.repository.getMembershipChoice();
  }
}
