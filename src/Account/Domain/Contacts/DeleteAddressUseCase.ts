/*
 * Deletes the address it is given by its id alone, and passes on the contacts that the repository
 * resolves with, or its failure.
 */
import { IAccountRepositoryType, type Address, type Contacts, type IAccountRepository } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IDeleteAddressUseCase } from '../types';

@injectable({ dependencies: [IAccountRepositoryType] })
export class DeleteAddressUseCase implements IDeleteAddressUseCase {
  constructor(private readonly repository: IAccountRepository) {}

  execute({ id }: Address): Promise<Observable<Contacts>> {
    return this.repository.deleteAddress(id);
  }
}
