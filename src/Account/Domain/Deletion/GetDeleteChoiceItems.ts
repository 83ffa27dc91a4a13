/*
 * Gets the reasons that a customer can choose from when deleting the account, as the observable
 * that the repository resolves with. A failure there reaches the caller.
 */
import { IAccountRepositoryType, type IAccountRepository } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetDeleteChoiceItems } from '../types';

@injectable({ dependencies: [IAccountRepositoryType] })
export class GetDeleteChoiceItems implements IGetDeleteChoiceItems {
  constructor(private readonly repository: IAccountRepository) {}

  execute(): Promise<Observable<ChoiceItem[]>> {
    return this.repository.getDeleteChoiceItems();
  }
}
