export { BookAction, BookConfig } from './BookConfig';
export { BookModuleComponentFactory } from './BookModuleComponentFactory';
export { BookProviderFactory } from './BookProviderFactory';
export { DealsConfig } from './Deals/DealsConfig';
export { DealsModuleComponentFactory } from './Deals/DealsModuleComponentFactory';
export { DealsProviderFactory } from './Deals/DealsProviderFactory';
export type { DealItem, DealsPayload } from './Deals/types';
export { BookRoutes } from './Presentation/BookRoutes';
export {
  addBookExternalNavigationScreens,
  BookExternalScreens,
  BookingScreens,
  BookScreens,
} from './Presentation/BookScreens';
export {
  BenefitsSectionComponent,
  BookComponent,
  BookingProcessProgressBarComponent,
  FinishScreenComponent,
  ServiceSearchComponent,
} from './Presentation/hostViews';
export {
  IBookActionUseCaseType,
  IBookingTransactionServiceType,
  ICheckoutUseCaseType,
  ICreateBookingTransactionUseCaseType,
  IUpdateTipUseCaseType,
  IWaitForCheckoutUseCaseType,
  type BookPayload,
} from './types';
