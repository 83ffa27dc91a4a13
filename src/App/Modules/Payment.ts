import { PaymentConfig } from '#/Payment/PaymentConfig';
import { IGetPaymentUrlParamsUseCaseType, IPaymentsServiceType } from '#/Payment/types';
import type { FeatureModule } from './types';

export const Payment: FeatureModule = {
  config: PaymentConfig,
  contracts: [IPaymentsServiceType, IGetPaymentUrlParamsUseCaseType],
  // Empty, and not absent: it replaces what a host gave the module at an earlier start, which the device remembers.
  payload: {},
  standIn: { name: 'Payment', answers: { handlePaymentLink: async () => false } },
};
