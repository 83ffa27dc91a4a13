import { Keyboard } from 'react-native';
import { AnswerOrder } from '#/Book/Data/Questions/AnswerOrder';
import { ISearchServicesUseCaseType, type ISearchServicesUseCase } from '#/Book/Domain/Questions/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { endWith } from '#/Core/Frame/Observables/ownership';
import { debounce } from '#/Core/Frame/Timing/debounce';
import type { IServiceSearchViewModel, ServiceSearchViewData } from './types';

/** In milliseconds without a further letter, while a search is under way. */
const PAUSE = 1000;

@injectable({ dependencies: [ISearchServicesUseCaseType, IAuthRepositoryType] })
export class ServiceSearchViewModel extends ViewModel<ServiceSearchViewData> implements IServiceSearchViewModel {
  private readonly order = new AnswerOrder();
  private readonly searchNow = (phrase: string, query?: object) => this.searchServices.execute(phrase, 1, query);
  private readonly searchLater = debounce(this.searchNow, PAUSE);

  constructor(
    private readonly searchServices: ISearchServicesUseCase,
    session: Pick<IAuthRepository, 'onSessionChange'>,
  ) {
    super({ services: [], search: '', error: '', loading: 0 });
    endWith(this, () => this.searchLater.cancel());
    // Everybody may search, also without a session: the field stays.
    session.onSessionChange(this, (hasEnded) => hasEnded && this.updateViewData({ services: [], search: '' }));
  }

  readonly getServices = async (phrase = '', query?: object): Promise<void> => {
    const isLatest = this.order.expect();
    // On a slow line, customers who type on would otherwise wait for the answer to each letter.
    const search = this.viewData.loading ? this.searchLater : this.searchNow;
    this.updateViewData({ loading: this.viewData.loading + 1, search: phrase });
    const answer = await search(phrase, query).then(
      ({ values }) => ({ services: values, found: phrase, error: '' }),
      ({ message }: Error) => ({ error: message }),
    );
    this.updateViewData({ ...(isLatest() && answer), loading: this.viewData.loading - 1 });
  };

  readonly dismiss = (): void => {
    Keyboard.dismiss();
    this.updateViewData({ search: '' });
  };
}
