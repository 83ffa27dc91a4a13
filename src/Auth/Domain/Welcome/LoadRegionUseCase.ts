import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILoadRegionUseCase } from '../types';

@injectable({ dependencies: [IConfigurationRepositoryType] })
export class LoadRegionUseCase implements ILoadRegionUseCase {
  constructor(private readonly configuration: IConfigurationRepository) {}

  execute(): Promise<unknown> {
    return this.configuration.loadConfiguration();
  }
}
