/*
 * Gets the customer's contacts as an observable straight from the repository, with no state or
 * check of its own, so a failure reaches the caller.
 */
import {
  IAccountRepositoryType,
  type Contacts,
  type IAccountRepository,
  type IGetContactsUseCase,
} from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';

@injectable({ dependencies: [IAccountRepositoryType] })
export class GetContactsUseCase implements IGetContactsUseCase {
  constructor(private readonly repository: IAccountRepository) {}

  execute(): Promise<Observable<Contacts>> {
    return this.repository.getContacts();
  }
}
