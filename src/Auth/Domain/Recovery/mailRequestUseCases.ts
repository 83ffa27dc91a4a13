import { ISignRepositoryType, type ISignRepository } from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { APIResponse } from '#/Core/Frame/Contracts/server';
import type { IRequestMailUseCase } from '../types';

const createUseCase = (request: (repository: ISignRepository, email: string) => Promise<APIResponse>) => {
  @injectable({ dependencies: [ISignRepositoryType] })
  class RequestMailUseCase implements IRequestMailUseCase {
    constructor(private readonly repository: ISignRepository) {}

    execute(email: string): Promise<APIResponse> {
      return request(this.repository, email);
    }
  }
  return RequestMailUseCase;
};

export const ClaimAccountUseCase = createUseCase((repository, email) => repository.claimAccount(email));
export const ResetPasswordUseCase = createUseCase((repository, email) => repository.resetPassword(email));
export const RequestAutoLoginTokenUseCase = createUseCase((repository, email) =>
  repository.requestAutoLoginToken(email),
);
