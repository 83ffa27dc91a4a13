/*
 * Joins the list of languages and the current one into a single entry for choosing a language, or
 * null when there is nothing to choose. The constructor subscribes to both sources, and `execute`
 * only hands out the shared result.
 */
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import {
  IGetLanguagesUseCaseType,
  IGetLanguageUseCaseType,
  type IGetLanguagesUseCase,
  type IGetLanguageUseCase,
} from '#/Core/Data/Localization/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetLanguageOptionUseCase, LanguageOption } from './types';

@injectable({ dependencies: [IGetLanguagesUseCaseType, IGetLanguageUseCaseType, IAppConfigurationRepositoryType] })
export class GetLanguageOptionUseCase implements IGetLanguageOptionUseCase {
  private readonly option = new Observable<LanguageOption | null>(null);

  constructor(
    getLanguages: IGetLanguagesUseCase,
    getLanguage: IGetLanguageUseCase,
    repository: IAppConfigurationRepository,
  ) {
    const sources = [getLanguages.execute(), getLanguage.execute()] as const;
    Observable.combine(this, sources).observe(this, ([{ data: options = [] }, { data: current }]) => {
      // Stays undefined when the current code is not in the list, and the entry is offered all the
      // same.
      const selected_option = options.find(({ code }) => code === current);
      // The title is read at each change, so it follows the language. A list not yet loaded counts
      // as empty and gives null.
      this.option.next(options.length < 2 ? null : { title: repository.getLanguageTitle(), options, selected_option });
    });
  }

  execute(): Observable<LanguageOption | null> {
    return this.option;
  }
}
