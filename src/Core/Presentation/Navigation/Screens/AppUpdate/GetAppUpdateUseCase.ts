import { injectable } from '#/Core/Frame/Container/injectable';
import { IApplicationRepositoryType, type IApplicationRepository } from '#/Core/Frame/Contracts/application';
import type { NewVersion } from '#/Core/Frame/Contracts/server';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetAppUpdateUseCase } from './types';

@injectable({ dependencies: [IApplicationRepositoryType] })
export class GetAppUpdateUseCase implements IGetAppUpdateUseCase {
  constructor(private readonly application: IApplicationRepository) {}

  execute(): Observable<NewVersion | null> {
    return this.application.getNewAppVersion();
  }
}
