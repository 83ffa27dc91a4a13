export { BookAction, BookConfig } from './BookConfig';
export { BookModuleComponentFactory } from './BookModuleComponentFactory';
export { BookProviderFactory } from './BookProviderFactory';
export { DealsConfig } from './Deals/DealsConfig';
export { DealsModuleComponentFactory } from './Deals/DealsModuleComponentFactory';
export { DealsProviderFactory } from './Deals/DealsProviderFactory';
export type { DealItem, DealsPayload } from './Deals/types';
export {
  IBookConfigurationRepositoryType,
  IBookEventsRepositoryType,
  IBookingTransactionsRepositoryType,
  IBookPayloadRepositoryType,
} from './Data/types';
export {
  IGetCurrencyCodeUseCaseType,
  IGetDurationOptionsUseCaseType,
  IGetTimeOptionsUseCaseType,
  INavigateToBookAppointmentUseCaseType,
  INavigateToNewCustomerUseCaseType,
  ISetDurationStepUseCaseType,
  IUpdateCalendarEventUseCaseType,
  type BookAppointmentParams,
} from './Domain/Appointment/types';
export {
  IGetBookingTransactionUseCaseType,
  IProcessBookingTransactionType,
  ISaveBookingTransactionUseCaseType,
} from './Domain/Booking/types';
export { ICoordinatorServiceType, ICoordinatorType } from './Domain/types';
export {
  addBookExternalNavigationScreens,
  BookExternalScreens,
  BookingScreens,
  BookScreens,
} from './Presentation/BookScreens';
export {
  BenefitsSectionComponent,
  BookingProcessProgressBarComponent,
  FinishScreenComponent,
  ServiceSearchComponent,
} from './Presentation/hostViews';
export { lateScreens } from './Presentation/lateScreens';
export { setPaymentMethods } from './Presentation/PaymentMethodsSlot';
export {
  BookRoutes,
  IBookActionUseCaseType,
  IBookingTransactionServiceType,
  ICheckoutUseCaseType,
  ICreateBookingTransactionUseCaseType,
  IIsBookedUseCaseType,
  IOnDidUpdateUseCaseType,
  IResumeCheckoutsUseCaseType,
  IUpdateTipUseCaseType,
  IWaitForCheckoutUseCaseType,
  type BookHostPayload,
  type BookPayload,
} from './types';
