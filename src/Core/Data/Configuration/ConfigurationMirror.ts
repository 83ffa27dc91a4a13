import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';

/** Follows the configuration for as long as it lives: whoever observes it hears nothing more once it has ended. */
export abstract class ConfigurationMirror {
  readonly configuration = new Observable<ConfigurationTree>({});

  constructor(protected readonly repository: IConfigurationRepository) {
    repository.configuration.observe(this, (tree) => this.configuration.next(tree));
  }
}
