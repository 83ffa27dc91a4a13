import { GlobalPaymentErrorsDTO } from '#/Payment/types';
import type { StripeError } from '#/Platform/Payment/types';

/** Stripe's own record, as an error that can be thrown. */
export const stripeFailure = (error: StripeError): Error => Object.assign(new Error(error.message), error);

/** A closed sheet is no error for those who asked for the payment. */
export const sheetFailure = (error: StripeError): Error =>
  error.code === 'Canceled'
    ? Object.assign(stripeFailure(error), { code: GlobalPaymentErrorsDTO.Canceled })
    : stripeFailure(error);
