import { ISignRepositoryType, type ISignRepository } from '#/Auth/Data/types';
import type { IGetInvalidAuthorizationUseCase } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { APIErrorEntry } from '#/Core/Frame/Contracts/server';
import type { Observable } from '#/Core/Frame/Observables/Observable';

@injectable({ dependencies: [ISignRepositoryType] })
export class GetInvalidAuthorizationUseCase implements IGetInvalidAuthorizationUseCase {
  constructor(private readonly sign: ISignRepository) {}

  execute(): Observable<APIErrorEntry | null> {
    return this.sign.getInvalidAuthorization();
  }
}
