import { ISaveUserLanguageUseCaseType, type ISaveUserLanguageUseCase } from '#/Account/types';
import { ISetLanguageUseCaseType, type ISetLanguageUseCase } from '#/Core/Data/Localization/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Language } from '#/Core/Frame/Contracts/configuration';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { isOnline } from '#/Core/Frame/Helpers/isOnline';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import type { ISelectLanguageUseCase } from './types';

@injectable({
  dependencies: [ISetLanguageUseCaseType, ISaveUserLanguageUseCaseType, ICoordinatorServiceType, IAuthRepositoryType],
})
export class SelectLanguageUseCase implements ISelectLanguageUseCase {
  constructor(
    private readonly setLanguage: ISetLanguageUseCase,
    private readonly saveUserLanguage: ISaveUserLanguageUseCase,
    private readonly coordinatorService: ICoordinatorService,
    private readonly authRepository: IAuthRepository,
  ) {}

  /** Whatever fails can be tried again by choosing the same language once more. */
  async execute(language: Language): Promise<Language> {
    // The configuration counts as loaded without a connection, and the old texts would pass for those of the new one.
    if (!(await isOnline())) throw new Error('Network error!');
    await this.setLanguage.execute(language.code);
    // Without a session the server refuses to keep the language. The device remembers the language anyway.
    if (this.authRepository.getSID().value) await this.saveUserLanguage.execute(language.code);
    await this.coordinatorService.reloadMenuOptions(true);
    return language;
  }
}
