import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IMembershipRepositoryType, type IMembershipRepository } from '#/Membership/Data/types';
import type { IGetCancelMembershipChoiceItemsUseCase } from '../types';

@injectable({ dependencies: [IMembershipRepositoryType] })
export class GetCancelMembershipChoiceItemsUseCase implements IGetCancelMembershipChoiceItemsUseCase {
  constructor(private readonly repository: IMembershipRepository) {}

  execute(): Promise<Observable<ChoiceItem[]>> {
    return this.repository.getMembershipCancelChoiceItems();
  }
}
