import type { Token } from '#/Core/Frame/Container/types';

// What other modules may ask of the payments.

/** What a payment provider's page sends back. */
export interface PaymentResult {
  transaction_id?: string;
  payment_method_id?: string;
  type?: string;
  token?: string;
}

export interface IPaymentsService {
  /** True when the address is the way back from a payment page, which is then taken care of. */
  handlePaymentLink(address?: string): Promise<boolean>;
}

export const IPaymentsServiceType: Token<IPaymentsService> = { description: 'IPaymentsService' };

export interface IGetPaymentUrlParamsUseCase {
  /** Fails when the payment did. */
  execute(address: string): Promise<PaymentResult>;
}

export const IGetPaymentUrlParamsUseCaseType: Token<IGetPaymentUrlParamsUseCase> = {
  description: 'IGetPaymentUrlParamsUseCase',
};
