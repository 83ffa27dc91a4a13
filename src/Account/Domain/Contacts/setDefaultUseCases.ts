/*
 * Makes an address or a phone the default one, with one factory building both classes, which
 * differ in the list they read and the update they call.
 */
import { IAccountRepositoryType, type Contacts, type IAccountRepository } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { ISetDefaultContactUseCase } from '../types';

const createUseCase = (name: string, list: 'addresses' | 'phones', update: 'updateAddresses' | 'updatePhones') => {
  @injectable({ dependencies: [IAccountRepositoryType] })
  class SetDefaultContactUseCase implements ISetDefaultContactUseCase {
    constructor(private readonly repository: IAccountRepository) {}

    async execute(id: number | string): Promise<Observable<Contacts>> {
      const contacts = this.repository.user.value?.[list] ?? [];
      // Also thrown while no user is loaded. The comparison is strict, so the id "5" doesn't find
      // 5.
      if (!contacts.some((contact) => contact.id === id)) throw new Error(`${name} not found!`);
      // Already the default: nothing is written, and the present contacts are the answer.
      if (contacts.find((contact) => contact.default)?.id === id) return this.repository.getContacts();
      return this.repository[update]([{ id, default: true }]);
    }
  }
  return SetDefaultContactUseCase;
};

export const SetDefaultAddressUseCase = createUseCase('Address', 'addresses', 'updateAddresses');
export const SetDefaultPhoneUseCase = createUseCase('Phone', 'phones', 'updatePhones');
