export { AuthConfig, SignTabs } from './AuthConfig';
export { AuthModuleComponentFactory } from './AuthModuleComponentFactory';
export { AuthProviderFactory } from './AuthProviderFactory';
export { IAnonymousLoginUseCaseType, IGetIsRequireDismissUseCaseType, RegisterAction } from './Domain/types';
export { AuthScreens } from './Presentation/AuthScreens';
export { lateScreens } from './Presentation/lateScreens';
export {
  AuthRoutes,
  IAuthCoordinatorServiceType,
  IAuthCoordinatorType,
  IAuthorizeUseCaseType,
  IAutoLoginUseCaseType,
  IGetInvalidAuthorizationUseCaseType,
  ILogoutUseCaseType,
  IRegisterActionUseCaseType,
  type AuthPayload,
} from './types';
