import { IAuthConfigurationRepositoryType, type IAuthConfigurationRepository } from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetIsRequireDismissUseCase } from '../types';

@injectable({ dependencies: [IAuthConfigurationRepositoryType] })
export class GetIsRequireDismissUseCase implements IGetIsRequireDismissUseCase {
  constructor(private readonly configuration: IAuthConfigurationRepository) {}

  execute(): Observable<boolean> {
    return this.configuration.getIsLoginRequired();
  }
}
