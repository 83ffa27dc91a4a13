import { ISignRepositoryType, type ISignRepository, type SID } from '#/Auth/Data/types';
import type { AuthUrlParams, IAutoLoginUseCase } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';

@injectable({ dependencies: [ISignRepositoryType, IAuthRepositoryType] })
export class AutoLoginUseCase implements IAutoLoginUseCase {
  constructor(
    private readonly sign: ISignRepository,
    private readonly session: IAuthRepository,
  ) {}

  async execute({ authorization, token = '', email = '' }: AuthUrlParams): Promise<SID> {
    return authorization ? this.session.setSID(authorization) : this.sign.autoLogin(email, token);
  }
}
