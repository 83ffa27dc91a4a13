export { AccountConfig } from './AccountConfig';
export { AccountModuleComponentFactory } from './AccountModuleComponentFactory';
export { AccountProviderFactory } from './AccountProviderFactory';
export { AccountScreens } from './Presentation/AccountScreens';
export { accountViews } from './Presentation/hostViews';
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
