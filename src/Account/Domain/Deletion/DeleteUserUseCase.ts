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
    // The record then shows the request. Without it the customer still has to know that the business has accepted.
    await this.repository.getUser(true).catch(reportError);
    return reply;
  }
}
