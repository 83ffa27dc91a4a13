import { ISignRepositoryType, type ISignRepository } from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IRecoverPasswordUseCase } from '../types';

@injectable({ dependencies: [ISignRepositoryType] })
export class RecoverPasswordUseCase implements IRecoverPasswordUseCase {
  constructor(private readonly repository: ISignRepository) {}

  execute(token: string, password: string, confirm_password: string): Promise<{ email: string }> {
    return this.repository.recoverPassword(token, password, confirm_password);
  }
}
