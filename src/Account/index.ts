export { AccountConfig } from './AccountConfig';
export { AccountModuleComponentFactory } from './AccountModuleComponentFactory';
export { AccountProviderFactory } from './AccountProviderFactory';
export {
  IAccountCoordinatorServiceType,
  IAccountRepositoryType,
  IGetContactsUseCaseType,
  IGetUserLanguageUseCaseType,
  IGetUserUseCaseType,
  ISaveAddressUseCaseType,
  ISavePhoneUseCaseType,
  ISaveUserLanguageUseCaseType,
} from './types';
