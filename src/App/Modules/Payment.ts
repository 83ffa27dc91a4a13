import {
  IGetPaymentUrlParamsUseCaseType,
  IPaymentsServiceType,
  PaymentConfig,
  PaymentModuleComponentFactory,
  type PaymentPayload,
} from '#/Payment';
import type { FeatureModule } from './types';

export const Payment: FeatureModule<PaymentPayload> = {
  config: PaymentConfig,
  contracts: [IPaymentsServiceType, IGetPaymentUrlParamsUseCaseType],
  // Empty, and not absent: it replaces what a host gave the module at an earlier start, which the device remembers.
  payload: {},
  create: (options) => PaymentModuleComponentFactory.create(options),
};
