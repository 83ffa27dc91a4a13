import type { Client } from '#/Book/Data/Appointment/types';
import type { SearchPage } from '#/Book/Data/types';
import {
  IGetClientDetailsUseCaseType,
  IGetClientsUseCaseType,
  type IGetClientDetailsUseCase,
  type IGetClientsUseCase,
} from '#/Book/Domain/Appointment/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Book/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { INewCustomerScreenViewModel, NewCustomerViewData } from './types';

@injectable({ dependencies: [IGetClientsUseCaseType, ICoordinatorServiceType, IGetClientDetailsUseCaseType] })
export class NewCustomerScreenViewModel extends ViewModel<NewCustomerViewData> implements INewCustomerScreenViewModel {
  constructor(
    private readonly searchClients: IGetClientsUseCase,
    private readonly coordinatorService: Pick<ICoordinatorService, 'navigateToClientDetails'>,
    getClientDetails: IGetClientDetailsUseCase,
  ) {
    super({ error: '' });
    // Who comes back from the customer's form and opens it again finds what they have changed there.
    getClientDetails.execute().observe(this, (details) => {
      const { client } = this.viewData;
      if (client && isSameId(client.id, details.id)) this.updateViewData({ client: details });
    });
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
