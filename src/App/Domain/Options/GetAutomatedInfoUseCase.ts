/*
 * Passes on the automated info of the app configuration repository, read anew at each call and not
 * kept here, so callers need not know the repository.
 */
import {
  IAppConfigurationRepositoryType,
  type AutomatedInfo,
  type IAppConfigurationRepository,
} from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IGetAutomatedInfoUseCase } from './types';

@injectable({ dependencies: [IAppConfigurationRepositoryType] })
export class GetAutomatedInfoUseCase implements IGetAutomatedInfoUseCase {
  constructor(private readonly repository: IAppConfigurationRepository) {}

  execute(): AutomatedInfo {
    return this.repository.getAutomatedInfo();
  }
}
