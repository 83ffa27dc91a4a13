/*
 * Feeds a language picker. The offered languages and the code in use are watched together, and
 * whenever the pair is reported, the options and the marked one are written to the view data. A
 * choice goes to the select use case and does not move the mark itself, so a failed choice leaves
 * the old language marked.
 */
import { ISelectLanguageUseCaseType, type ISelectLanguageUseCase } from '#/App/Domain/Options/types';
import {
  IGetLanguagesUseCaseType,
  IGetLanguageUseCaseType,
  type IGetLanguagesUseCase,
  type IGetLanguageUseCase,
} from '#/Core/Data/Localization/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Language } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ILanguagesScreenViewModel, LanguagesViewData } from './types';

@injectable({ dependencies: [IGetLanguagesUseCaseType, IGetLanguageUseCaseType, ISelectLanguageUseCaseType] })
export class LanguagesScreenViewModel extends ViewModel<LanguagesViewData> implements ILanguagesScreenViewModel {
  constructor(
    getLanguages: IGetLanguagesUseCase,
    getLanguage: IGetLanguageUseCase,
    private readonly select: ISelectLanguageUseCase,
  ) {
    super({ loading: false, error: '', options: [] });
    const sources = [getLanguages.execute(), getLanguage.execute()] as const;
    // A source without data yet counts as an empty list or as no code. With options en and de, the
    // code 'de' marks the second; for 'fr' `find` gives undefined and nothing is marked.
    Observable.combine(this, sources).observe(this, ([{ data: options = [] }, { data: current }]) =>
      this.updateViewData({ options, selected_option: options.find(({ code }) => code === current) }),
    );
  }

  readonly selectLanguage = (language: Language): Promise<void> =>
    whileLoading(this, () => this.select.execute(language));

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });
}
