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
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';
import { WaitingCaller } from './WaitingCaller';

/** What the steps of a booking work with. */
@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorServiceType,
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
export class Tools {
  readonly caller = new WaitingCaller();

  constructor(
    readonly coordinator: ICoordinatorService,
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

export const ToolsType: Token<Tools> = { description: 'BookingTools' };
