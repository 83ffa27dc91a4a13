import { IAccountEventsRepositoryType, type IAccountEventsRepository } from '#/Account/Data/types';
import { IAccountRepositoryType, type IAccountRepository, type PasswordChange, type User } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IChangePasswordUseCase } from '../types';

/** The two use cases differ in what the host is told. */
const createUseCase = (announce: (events: IAccountEventsRepository) => void) => {
  @injectable({ dependencies: [IAccountRepositoryType, IAccountEventsRepositoryType] })
  class ChangeUseCase implements IChangePasswordUseCase {
    constructor(
      private readonly repository: IAccountRepository,
      private readonly events: IAccountEventsRepository,
    ) {}

    async execute(change: PasswordChange): Promise<Observable<User | null>> {
      const user = await this.repository.changePassword(change);
      announce(this.events);
      return user;
    }
  }
  return ChangeUseCase;
};

export const SavePasswordUseCase = createUseCase((events) => events.sendAccountDetailsChangePasswordEvent());
export const ChangePasswordUseCase = createUseCase((events) => events.sendChangePasswordEvent());
