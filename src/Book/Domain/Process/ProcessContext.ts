import {
  IBookingTransactionsRepositoryType,
  IServicesRepositoryType,
  type IBookingTransactionsRepository,
  type IServicesRepository,
} from '#/Book/Data/types';
import {
  IAuthorizeUseCaseType,
  ICompletePaymentUseCaseType,
  IGetUserUseCaseType,
  INavigateToTipUseCaseType,
  IReloadPaymentUseCaseType,
  ISaveAddressUseCaseType,
  ISavePhoneUseCaseType,
  IStartPaymentUseCaseType,
  type IAuthorizeUseCase,
  type ICompletePaymentUseCase,
  type IGetUserUseCase,
  type INavigateToTipUseCase,
  type IReloadPaymentUseCase,
  type ISaveAddressUseCase,
  type ISavePhoneUseCase,
  type IStartPaymentUseCase,
  type User,
} from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Token } from '#/Core/Frame/Container/types';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { ICheckoutServiceType, type ICheckoutService } from '../Checkout/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import { ShownState } from './ShownState';
import { WaitingCaller } from './WaitingCaller';

/** What the steps of a booking work with. */
@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorServiceType,
    ICoreCoordinatorServiceType,
    IBookingTransactionsRepositoryType,
    IServicesRepositoryType,
    IConfigurationRepositoryType,
    ICheckoutServiceType,
    IStartPaymentUseCaseType,
    ICompletePaymentUseCaseType,
    IGetUserUseCaseType,
    ISaveAddressUseCaseType,
    ISavePhoneUseCaseType,
    INavigateToTipUseCaseType,
    IReloadPaymentUseCaseType,
    IAuthorizeUseCaseType,
  ],
})
export class ProcessContext {
  readonly caller = new WaitingCaller();
  readonly state = new ShownState();
  /** The customer's record as the booking was opened. */
  buyer?: User | null;
  /** The day of each time that has been offered, also in former bookings: a time keeps its id. */
  readonly days = new Map<string, string>();

  constructor(
    readonly coordinator: ICoordinatorService,
    /** For pop-ups and loading. */
    readonly core: ICoreCoordinatorService,
    readonly bookings: IBookingTransactionsRepository,
    readonly services: IServicesRepository,
    readonly configuration: IConfigurationRepository,
    readonly checkouts: ICheckoutService,
    /** These are absent where the host gives none. */
    readonly startPayment?: IStartPaymentUseCase,
    readonly completePayment?: ICompletePaymentUseCase,
    readonly getUser?: IGetUserUseCase,
    readonly saveAddress?: ISaveAddressUseCase,
    readonly savePhone?: ISavePhoneUseCase,
    readonly navigateToTip?: INavigateToTipUseCase,
    readonly reloadPayment?: IReloadPaymentUseCase,
    readonly authorize?: IAuthorizeUseCase,
  ) {}

  /** For the next booking: steps of the former one that end late still have their own caller. */
  renew(): ProcessContext {
    const context = Object.create(ProcessContext.prototype) as ProcessContext;
    return Object.assign(context, this, { caller: new WaitingCaller(), buyer: undefined });
  }
}

export const ProcessContextType: Token<ProcessContext> = { description: 'BookingProcessContext' };
