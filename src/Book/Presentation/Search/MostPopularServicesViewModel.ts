import { IGetPopularServicesUseCaseType, type IGetPopularServicesUseCase } from '#/Book/Domain/Questions/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { IMostPopularServicesViewModel, MostPopularServicesViewData } from './types';

@injectable({ dependencies: [IGetPopularServicesUseCaseType] })
export class MostPopularServicesViewModel
  extends ViewModel<MostPopularServicesViewData>
  implements IMostPopularServicesViewModel
{
  constructor(getPopularServices: IGetPopularServicesUseCase) {
    super({ title: '', services: [] });
    // Customers can do without them: the search finds all services.
    this.load(getPopularServices).catch(reportError);
  }

  private async load(getPopularServices: IGetPopularServicesUseCase): Promise<void> {
    const { value, title } = await getPopularServices.execute();
    this.updateViewData({ title });
    value.observe(this, (services) => this.updateViewData({ services }));
  }
}
