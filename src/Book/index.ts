export { BookAction, BookConfig } from './BookConfig';
export { BookModuleComponentFactory } from './BookModuleComponentFactory';
export { BookProviderFactory } from './BookProviderFactory';
export { BookRoutes } from './Presentation/BookRoutes';
export {
  addBookExternalNavigationScreens,
  BookExternalScreens,
  BookingScreens,
  BookScreens,
} from './Presentation/BookScreens';
export { BookComponent, ServiceSearchComponent } from './Presentation/hostViews';
export {
  IBookActionUseCaseType,
  IBookingTransactionServiceType,
  ICheckoutUseCaseType,
  ICreateBookingTransactionUseCaseType,
  IUpdateTipUseCaseType,
  type BookPayload,
} from './types';
