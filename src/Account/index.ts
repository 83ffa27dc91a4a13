export { AccountConfig } from './AccountConfig';
export { AccountModuleComponentFactory } from './AccountModuleComponentFactory';
export { AccountProviderFactory } from './AccountProviderFactory';
export { ICoordinatorType as IAccountCoordinatorType } from './Domain/types';
export { AccountRoutes } from './Presentation/AccountRoutes';
export { AccountScreens } from './Presentation/AccountScreens';
export { accountViews } from './Presentation/hostViews';
export { lateScreens } from './Presentation/lateScreens';
export {
  IAccountCoordinatorServiceType,
  IAccountRepositoryType,
  IGetContactsUseCaseType,
  IGetUserLanguageUseCaseType,
  IGetUserUseCaseType,
  ISaveAddressUseCaseType,
  ISavePhoneUseCaseType,
  ISaveUserLanguageUseCaseType,
  type AccountPayload,
} from './types';
