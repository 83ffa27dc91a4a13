/*
 * Saves a phone number and tells the repository whether it is the customer's first. A user who
 * isn't loaded counts as one without phones.
 */
import {
  IAccountRepositoryType,
  type Contacts,
  type IAccountRepository,
  type ISavePhoneUseCase,
} from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';

@injectable({ dependencies: [IAccountRepositoryType] })
export class SavePhoneUseCase implements ISavePhoneUseCase {
  constructor(private readonly repository: IAccountRepository) {}

  execute(value: string): Promise<Observable<Contacts>> {
    const isFirst = !this.repository.user.value?.phones?.length;
    return this.repository.savePhone(value, isFirst);
  }
}
