import { ISignRepositoryType, type ISignRepository } from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IClearInvalidAuthorizationUseCase } from '../types';

@injectable({ dependencies: [ISignRepositoryType] })
export class ClearInvalidAuthorizationUseCase implements IClearInvalidAuthorizationUseCase {
  constructor(private readonly sign: ISignRepository) {}

  execute(): void {
    this.sign.clearInvalidAuthorization();
  }
}
