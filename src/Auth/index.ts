export { AuthConfig, SignTabs } from './AuthConfig';
export { AuthModuleComponentFactory } from './AuthModuleComponentFactory';
export { AuthProviderFactory } from './AuthProviderFactory';
export { IAnonymousLoginUseCaseType, RegisterAction } from './Domain/types';
export { AuthScreens } from './Presentation/AuthScreens';
export { lateScreens } from './Presentation/lateScreens';
export {
  IAuthCoordinatorServiceType,
  IAuthCoordinatorType,
  IAuthorizeUseCaseType,
  IAutoLoginUseCaseType,
  IGetInvalidAuthorizationUseCaseType,
  ILogoutUseCaseType,
  IRegisterActionUseCaseType,
  type AuthPayload,
} from './types';
