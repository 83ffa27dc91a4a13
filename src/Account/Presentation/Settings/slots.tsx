import type { ComponentType } from 'react';
import type { PaymentDetailsProps, PreferencesProps } from '#/Account/types';

// The cards that other modules have in the account settings. The host hands them over when it creates the account.

let PaymentDetails: ComponentType<PaymentDetailsProps> | undefined;
let Preferences: ComponentType<PreferencesProps> | undefined;

export function setPaymentDetails(component: ComponentType<PaymentDetailsProps>): void {
  PaymentDetails = component;
}

export const hasPaymentDetails = (): boolean => !!PaymentDetails;

/** The saved payment methods. */
export const PaymentDetailsComponent = (props: PaymentDetailsProps) => PaymentDetails && <PaymentDetails {...props} />;

export function setPreferences(component: ComponentType<PreferencesProps>): void {
  Preferences = component;
}

/** What the business may write to the customer about, and how. */
export const PreferencesComponent = (props: PreferencesProps) => Preferences && <Preferences {...props} />;
