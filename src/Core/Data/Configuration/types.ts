import type { Token } from '#/Core/Frame/Container/types';
import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface ISetConfigurationServerURLUseCase {
  readonly configuration: Observable<ConfigurationTree>;
  execute(url: string): Promise<Observable<ConfigurationTree>>;
}

export const ISetConfigurationServerURLUseCaseType: Token<ISetConfigurationServerURLUseCase> = {
  description: 'ISetConfigurationServerURLUseCase',
};

export interface ISetConfigurationUseCase {
  execute(tree: ConfigurationTree): Promise<Observable<ConfigurationTree>>;
}

export const ISetConfigurationUseCaseType: Token<ISetConfigurationUseCase> = {
  description: 'ISetConfigurationUseCase',
};
