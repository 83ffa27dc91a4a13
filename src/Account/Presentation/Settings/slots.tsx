import type { ComponentType } from 'react';

// The cards that other modules have in the account settings. The host hands them over when it creates the account.

let PaymentDetails: ComponentType<any> | undefined;
let Preferences: ComponentType<any> | undefined;

export function setPaymentDetails(component: ComponentType<any>): void {
  PaymentDetails = component;
}

export const hasPaymentDetails = (): boolean => !!PaymentDetails;

interface PaymentDetailsProps {
  onStartLoading(this: void): void;
  onEndLoading(this: void): void;
}

/** The saved payment methods. */
export const PaymentDetailsComponent = (props: PaymentDetailsProps) => PaymentDetails && <PaymentDetails {...props} />;

export function setPreferences(component: ComponentType<any>): void {
  Preferences = component;
}

interface PreferencesProps {
  /** Gets what has been saved, as it stands in the user's record. */
  onUpdate(this: void, changes: object): void;
}

/** What the business may write to the customer about, and how. */
export const PreferencesComponent = (props: PreferencesProps) => Preferences && <Preferences {...props} />;
