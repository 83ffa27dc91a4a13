import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { ISetLanguageUseCase } from './types';

@injectable({ dependencies: [ILocalizationRepositoryType, IConfigurationRepositoryType] })
export class SetLanguageUseCase implements ISetLanguageUseCase {
  constructor(
    private readonly localization: ILocalizationRepository,
    private readonly configuration: IConfigurationRepository,
  ) {}

  async execute(code: string): Promise<Observable<string>> {
    const language = this.localization.getLanguage();
    const previous = language.value;
    if (code === previous) return language;
    this.localization.setLanguage(code);
    try {
      await this.configuration.loadConfiguration();
    } catch (error) {
      this.localization.setLanguage(previous);
      throw error;
    }
    return language;
  }
}
