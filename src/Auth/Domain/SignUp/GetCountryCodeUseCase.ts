import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetCountryCodeUseCase } from '../types';

@injectable({ dependencies: [IConfigurationRepositoryType] })
export class GetCountryCodeUseCase implements IGetCountryCodeUseCase {
  constructor(private readonly configuration: IConfigurationRepository) {}

  execute(): Observable<string | undefined> {
    return this.configuration.getCountryCode();
  }
}
