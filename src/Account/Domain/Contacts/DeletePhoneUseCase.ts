/*
 * Deletes the phone it is given by its id alone, and passes on the contacts that the repository
 * resolves with, or its failure.
 */
import { IAccountRepositoryType, type Contacts, type IAccountRepository, type Phone } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IDeletePhoneUseCase } from '../types';

@injectable({ dependencies: [IAccountRepositoryType] })
export class DeletePhoneUseCase implements IDeletePhoneUseCase {
  constructor(private readonly repository: IAccountRepository) {}

  execute({ id }: Phone): Promise<Observable<Contacts>> {
    return this.repository.deletePhone(id);
  }
}
