import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';

/** Follows the configuration until the mirror is destroyed. From then on its observers are told nothing more. */
export abstract class ConfigurationMirror {
  readonly configuration = new Observable<ConfigurationTree>({});

  constructor(protected readonly repository: IConfigurationRepository) {
    repository.configuration.observe(this, (tree) => this.configuration.next(tree));
  }
}
