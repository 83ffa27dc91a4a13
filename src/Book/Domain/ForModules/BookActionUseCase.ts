import { BookingDismissedError } from '#/Book/BookingDismissedError';
import {
  IBookingTransactionsRepositoryType,
  IServicesRepositoryType,
  type IBookingTransactionsRepository,
  type IServicesRepository,
} from '#/Book/Data/types';
import {
  IAuthorizeUseCaseType,
  IGetUserUseCaseType,
  type IAuthorizeUseCase,
  type IBookActionUseCase,
  type IGetUserUseCase,
  type Id,
} from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { newBooking } from '../newBooking';
import {
  IBookingTransactionServiceType,
  ICoordinatorType,
  type IBookingTransactionService,
  type ICoordinator,
} from '../types';

/**
 * A step of the guided start: fails when a guest backs out, so that the start goes back as well. The steps before it, such
 * as the welcome, pass over customers who are signed in: led back, these would be at the same booking for ever.
 */
@injectable({
  dependencies: [
    IBookingTransactionServiceType,
    ICoordinatorType,
    IServicesRepositoryType,
    IConfigurationRepositoryType,
    IBookingTransactionsRepositoryType,
    IGetUserUseCaseType,
    IAuthorizeUseCaseType,
  ],
})
export class BookActionUseCase implements IBookActionUseCase {
  constructor(
    private readonly service: IBookingTransactionService,
    private readonly coordinator: ICoordinator,
    private readonly services: IServicesRepository,
    private readonly configuration: IConfigurationRepository,
    private readonly repository: IBookingTransactionsRepository,
    private readonly getUser?: IGetUserUseCase,
    private readonly authorize?: IAuthorizeUseCase,
  ) {}

  async execute(data?: { service_id?: Id }): Promise<string> {
    // The start may come here before the welcome, or from it.
    await this.authorize?.beginAsGuest();
    try {
      await this.service.process(data?.service_id && (await this.create(data.service_id)));
    } catch (error) {
      const isBackedOut = error instanceof BookingDismissedError;
      const user = isBackedOut && (await this.getUser?.execute())?.value;
      if (!user || user.isAnonymous) throw error;
    }
    // What is booked stands, whether or not the account can tell at once what has changed by it.
    if (data?.service_id) await this.getUser?.execute(true).catch(reportError);
    return this.coordinator.getCurrentRoute();
  }

  private async create(serviceId: Id): Promise<Id> {
    const [user, service] = await Promise.all([this.getUser?.execute(), this.services.getService(serviceId)]);
    const { phone } = this.configuration.configuration.value;
    const transaction = await this.repository.saveBookingTransaction(newBooking(user?.value, service, phone));
    return transaction.value.id;
  }
}
