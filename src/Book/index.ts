export { BookAction, BookConfig } from './BookConfig';
export { BookModuleComponentFactory } from './BookModuleComponentFactory';
export { BookProviderFactory } from './BookProviderFactory';
export { ICoordinatorServiceType, ICoordinatorType } from './Domain/types';
export { BookRoutes } from './Presentation/BookRoutes';
export { addBookExternalNavigationScreens, BookExternalScreens, BookScreens } from './Presentation/BookScreens';
export {
  IBookActionUseCaseType,
  IBookingTransactionServiceType,
  ICheckoutUseCaseType,
  ICreateBookingTransactionUseCaseType,
  type BookPayload,
} from './types';
