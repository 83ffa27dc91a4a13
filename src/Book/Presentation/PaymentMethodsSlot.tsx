import type { ComponentType } from 'react';
import type { PaymentMethodsProps } from '#/Book/types';

let PaymentMethods: ComponentType<PaymentMethodsProps> | undefined;

/**
 * The host hands them over when it creates the booking. Without them nobody can choose: then a booking is paid in the only
 * way that the studio offers for it.
 */
export function setPaymentMethods(component?: ComponentType<PaymentMethodsProps>): void {
  PaymentMethods = component;
}

export const hasPaymentMethods = (): boolean => !!PaymentMethods;

/** The ways to pay, for the checkout. */
export const PaymentMethodsComponent = (props: PaymentMethodsProps) => PaymentMethods && <PaymentMethods {...props} />;
