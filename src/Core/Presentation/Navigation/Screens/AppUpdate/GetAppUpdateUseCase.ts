import { injectable } from '../../../../Frame/Container/injectable';
import { IApplicationRepositoryType, type IApplicationRepository } from '../../../../Frame/Contracts/application';
import type { NewVersion } from '../../../../Frame/Contracts/server';
import type { Observable } from '../../../../Frame/Observables/Observable';
import type { IGetAppUpdateUseCase } from './types';

@injectable({ dependencies: [IApplicationRepositoryType] })
export class GetAppUpdateUseCase implements IGetAppUpdateUseCase {
  constructor(private readonly application: IApplicationRepository) {}

  execute(): Observable<NewVersion | null> {
    return this.application.getNewAppVersion();
  }
}
