export {
  ICoordinatorServiceType as IPaymentsCoordinatorServiceType,
  ICoordinatorType as IPaymentsCoordinatorType,
  IGetPaymentMethodsUseCaseType,
  IGetPaymentSetupUseCaseType,
} from './Domain/types';
export { PaymentConfig } from './PaymentConfig';
export { PaymentModuleComponentFactory } from './PaymentModuleComponentFactory';
export { PaymentProviderFactory } from './PaymentProviderFactory';
export { PaymentDetailsComponent, PaymentMethodsComponent } from './Presentation/hostViews';
export { lateScreens } from './Presentation/lateScreens';
export { PaymentsRoutes } from './Presentation/PaymentsRoutes';
export { PaymentsScreens } from './Presentation/PaymentsScreens';
export {
  ICanUsePaymentDetailsUseCaseType,
  ICompletePaymentUseCaseType,
  IFindPaymentUseCaseType,
  IGetPaymentUrlParamsUseCaseType,
  IPaymentsServiceType,
  IReloadPaymethodSetupUseCaseType,
  IStartPaymentUseCaseType,
  PaymentErrorCode,
  type PaymentPayload,
} from './types';
