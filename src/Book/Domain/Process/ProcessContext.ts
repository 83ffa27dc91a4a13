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
} from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Token } from '#/Core/Frame/Container/types';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import { ShownState } from './ShownState';
import { WaitingCaller } from './WaitingCaller';

/** What the steps of a booking work with, and what they have in common. */
@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorServiceType,
    ICoreCoordinatorServiceType,
    IBookingTransactionsRepositoryType,
    IServicesRepositoryType,
    IConfigurationRepositoryType,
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
  /** Another one with each booking that is opened: a step that ends late finds that the customer has gone on. */
  opening = {};

  constructor(
    readonly coordinator: ICoordinatorService,
    /** For pop-ups and loading. */
    readonly core: ICoreCoordinatorService,
    readonly bookings: IBookingTransactionsRepository,
    readonly services: IServicesRepository,
    readonly configuration: IConfigurationRepository,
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
}

export const ProcessContextType: Token<ProcessContext> = { description: 'BookingProcessContext' };
