import { ISignRepositoryType, type ISignRepository, type RegisterTokenInfo } from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IGetRegisterInfoUseCase } from '../types';

@injectable({ dependencies: [ISignRepositoryType] })
export class GetRegisterInfoUseCase implements IGetRegisterInfoUseCase {
  constructor(private readonly repository: ISignRepository) {}

  execute(token: string): Promise<RegisterTokenInfo> {
    return this.repository.getRegisterTokenInfo(token);
  }
}
