import {
  IGetInvalidAuthorizationUseCaseType,
  IGetUserUseCaseType,
  type IGetInvalidAuthorizationUseCase,
  type IGetUserUseCase,
} from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IGetIsSignedInUseCase } from '../types';

@injectable({ dependencies: [IGetInvalidAuthorizationUseCaseType, IGetUserUseCaseType] })
export class GetIsSignedInUseCase implements IGetIsSignedInUseCase {
  constructor(
    private readonly getInvalidAuthorization: IGetInvalidAuthorizationUseCase,
    private readonly getUser: IGetUserUseCase | undefined,
  ) {}

  async execute(): Promise<boolean> {
    // The device still remembers the customer whose session has ended.
    if (this.getInvalidAuthorization.execute().value) return false;
    // The start has told the customer when the server is in trouble, or the welcome that comes again has.
    const user = (await this.getUser?.execute().catch(() => undefined))?.value;
    return !!user && !user.isAnonymous;
  }
}
