export { AuthConfig, SignTabs } from './AuthConfig';
export { AuthModuleComponentFactory } from './AuthModuleComponentFactory';
export { AuthProviderFactory } from './AuthProviderFactory';
export {
  IAuthCoordinatorServiceType,
  IAuthCoordinatorType,
  IAuthorizeUseCaseType,
  IAutoLoginUseCaseType,
  IGetInvalidAuthorizationUseCaseType,
  IGetIsRequireDismissUseCaseType,
  ILogoutUseCaseType,
  IRegisterActionUseCaseType,
} from './types';
