import type { Client } from '#/Book/Data/Appointment/types';
import type { SearchPage } from '#/Book/Data/types';
import { IGetClientsUseCaseType, type IGetClientsUseCase } from '#/Book/Domain/Appointment/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Book/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { INewCustomerScreenViewModel, NewCustomerViewData } from './types';

@injectable({ dependencies: [IGetClientsUseCaseType, ICoordinatorServiceType] })
export class NewCustomerScreenViewModel extends ViewModel<NewCustomerViewData> implements INewCustomerScreenViewModel {
  constructor(
    private readonly searchClients: IGetClientsUseCase,
    private readonly coordinatorService: Pick<ICoordinatorService, 'navigateToClientDetails'>,
  ) {
    super({ error: '' });
  }

  readonly getClients = (phrase: string, page: number): Promise<SearchPage<Client>> =>
    this.searchClients.execute(phrase, page);

  readonly updateClient = (client?: Client): void => {
    this.updateViewData({ client });
    if (client) this.open(client);
  };

  readonly addNewCustomer = (): void => this.open();

  readonly submit = (): void => this.open(this.viewData.client);

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  private open(client?: Client): void {
    this.coordinatorService
      .navigateToClientDetails(false, client)
      .catch(({ message }: Error) => this.updateViewData({ error: message }));
  }
}
