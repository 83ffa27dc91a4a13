import {
  IAuthConfigurationRepositoryType,
  type IAuthConfigurationRepository,
  type WelcomeInteraction,
} from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetWelcomeInteractionsUseCase } from '../types';

@injectable({ dependencies: [IAuthConfigurationRepositoryType] })
export class GetWelcomeInteractionsUseCase implements IGetWelcomeInteractionsUseCase {
  constructor(private readonly configuration: IAuthConfigurationRepository) {}

  execute(): Observable<WelcomeInteraction[]> {
    return this.configuration.getWelcomeInteractions();
  }
}
