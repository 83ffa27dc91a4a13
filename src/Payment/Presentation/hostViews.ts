import { createElement, type ComponentProps } from 'react';
import type { PaymentDetailsComponent as Details } from './Details/PaymentDetailsComponent';
import { lateScreens } from './lateScreens';
import type { PaymentMethodsComponent as Methods } from './Methods/PaymentMethodsComponent';
import { RootScreenComponent } from './Screens/RootScreenComponent';

/** The payments alone. Its module is loaded when it is drawn, and not by everybody who creates the payments. */
export const PaymentsComponent = (props: ComponentProps<typeof RootScreenComponent>) =>
  createElement(RootScreenComponent, props);

/** The customer's saved cards, for account settings. */
export const PaymentDetailsComponent = (props: ComponentProps<typeof Details>) =>
  createElement(lateScreens('PaymentDetailsComponent'), props);

/** The ways to pay for a booking, for its checkout. */
export const PaymentMethodsComponent = (props: ComponentProps<typeof Methods>) =>
  createElement(lateScreens('PaymentMethodsComponent'), props);
