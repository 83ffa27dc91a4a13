/*
 * Saves a new or edited address and settles by the held user whether it is the default.
 */
import {
  IAccountRepositoryType,
  type Address,
  type Contacts,
  type IAccountRepository,
  type ISaveAddressUseCase,
} from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';

@injectable({ dependencies: [IAccountRepositoryType] })
export class SaveAddressUseCase implements ISaveAddressUseCase {
  constructor(private readonly repository: IAccountRepository) {}

  execute(address: Partial<Address>): Promise<Observable<Contacts>> {
    const { addresses = [] } = this.repository.user.value ?? {};
    // An edited address keeps the flag it has, whatever the caller passes. A new one becomes the
    // default only when the list is empty.
    const edited = addresses.find(({ id }) => id === address.id);
    return this.repository.saveAddress({ ...address, default: edited ? edited.default : !addresses.length });
  }
}
