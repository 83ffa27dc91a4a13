/*
 * Hands the reason that the customer has touched or filled in to the repository, and answers with
 * the observable list of choices that it resolves with.
 */
import { IAccountRepositoryType, type IAccountRepository } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IUpdateDeleteChoiceItems } from '../types';

@injectable({ dependencies: [IAccountRepositoryType] })
export class UpdateDeleteChoiceItems implements IUpdateDeleteChoiceItems {
  constructor(private readonly repository: IAccountRepository) {}

  execute(reason: ChoiceItem): Promise<Observable<ChoiceItem[]>> {
    return this.repository.updateDeleteChoiceItems(reason);
  }
}
