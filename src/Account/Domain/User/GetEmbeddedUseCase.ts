import { IAccountPayloadRepositoryType, type IAccountPayloadRepository } from '#/Account/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetEmbeddedUseCase } from '../types';

@injectable({ dependencies: [IAccountPayloadRepositoryType] })
export class GetEmbeddedUseCase implements IGetEmbeddedUseCase {
  constructor(private readonly repository: IAccountPayloadRepository) {}

  execute(): Observable<boolean> {
    return this.repository.getEmbedded();
  }
}
