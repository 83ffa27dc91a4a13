import { AnswerOrder } from '#/Book/Data/Questions/AnswerOrder';
import { IGetPopularServicesUseCaseType, type IGetPopularServicesUseCase } from '#/Book/Domain/Questions/types';
import { ICoordinatorType, type ICoordinator } from '#/Book/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { endWith, type Handle } from '#/Core/Frame/Observables/ownership';
import type { IMostPopularServicesViewModel, MostPopularServicesViewData } from './types';

@injectable({ dependencies: [IGetPopularServicesUseCaseType, ICoordinatorType] })
export class MostPopularServicesViewModel
  extends ViewModel<MostPopularServicesViewData>
  implements IMostPopularServicesViewModel
{
  private readonly order = new AnswerOrder();
  private following: Handle | undefined;

  constructor(
    private readonly getPopularServices: IGetPopularServicesUseCase,
    coordinator: Pick<ICoordinator, 'onRouteChange' | 'isProcessShown'>,
  ) {
    super({ title: '', services: [] });
    void this.load();
    // Who comes back may have chosen another region, or have a connection again. What is known sends no request.
    const stop = coordinator.onRouteChange(() => {
      if (coordinator.isProcessShown()) void this.load();
    });
    endWith(this, stop);
  }

  private async load(): Promise<void> {
    const isLatest = this.order.expect();
    try {
      const { value, title } = await this.getPopularServices.execute();
      if (!isLatest()) return;
      this.following?.unsubscribe();
      this.updateViewData({ title });
      this.following = value.observe(this, (services) => this.updateViewData({ services }));
    } catch (error) {
      // Customers can do without them, since the search finds all services, but not with those of a former region.
      if (isLatest()) this.updateViewData({ services: [] });
      reportError(error);
    }
  }
}
