import {
  IAccountRepositoryType,
  type DeletionReply,
  type DeletionRequest,
  type IAccountRepository,
} from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { IDeleteUserUseCase } from '../types';

@injectable({ dependencies: [IAccountRepositoryType] })
export class DeleteUserUseCase implements IDeleteUserUseCase {
  constructor(private readonly repository: IAccountRepository) {}

  async execute(request: DeletionRequest): Promise<DeletionReply> {
    const reply = await this.repository.deleteUser(request);
    // From now on the user's record shows the request. The customer has to know that the business has accepted it, even
    // if the record can't be loaded.
    await this.repository.getUser(true).catch(reportError);
    return reply;
  }
}
