import { useEffect } from 'react';
import { useSteadyCallback } from '#/Core/Presentation/Components/Kit/useSteadyCallback';
import type { PaymentProviderHandle } from '#/Payment/types';
import type { ProviderFormProps } from './types';

/**
 * Gives the host the form's handle, and once more when `cause` changes. An older handle submits what the form shows
 * now too.
 */
export function useFormHandle(
  onPaymentProvider: ProviderFormProps['onPaymentProvider'],
  submitForm: PaymentProviderHandle['submit'],
  cause?: unknown,
): void {
  const submit = useSteadyCallback(submitForm);
  useEffect(() => void onPaymentProvider?.({ submit }), [onPaymentProvider, submit, cause]);
}
