import type { CardFieldProps } from '@stripe/stripe-react-native';
import { StyleSheet, Text } from 'react-native';
import type { Stripe } from './types';

type Module = typeof import('./stripeStandIn.web');

// A release must not contain the stand-in: it would say "paid" without a payment.
const standIn: Module | undefined = __DEV__ ? (require('./stripeStandIn.web') as Module) : undefined;

const message = 'Cards cannot be used in the browser. Please use the application on your phone.';

/** "Failed" would blame the card. */
const refused = async () => ({ error: { code: 'NotAvailable', message } });

/** Says so where the card would be entered, before anybody tries. */
const NoCardField = ({ cardStyle }: Pick<CardFieldProps, 'cardStyle'>) => (
  <Text style={[styles.message, { color: cardStyle?.textColor, backgroundColor: cardStyle?.backgroundColor }]}>
    {message}
  </Text>
);

export const stripe: Stripe = standIn?.stripe ?? {
  init: async () => {},
  confirmCardSetup: refused,
  initSheet: refused,
  presentSheet: refused,
  retrieveIntent: refused,
  handleUrl: async () => false,
};

export const StripeCardField = standIn?.StripeCardField ?? NoCardField;

const styles = StyleSheet.create({
  message: { padding: 10, borderRadius: 8, fontFamily: 'var(--page-font, system-ui)', fontSize: 16, lineHeight: 24 },
});
