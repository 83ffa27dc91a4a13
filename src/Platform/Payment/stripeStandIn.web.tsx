/*
 * Imitates Stripe in the browser: a text field and an alert take the place of the card form and
 * the payment sheet, and requests to `API_URL` decide the outcome. The field writes into
 * `cardNumber`, which `confirmCardSetup` sends; `initSheet` keeps a secret in `sheetSecret`, which
 * `presentSheet` confirms with the number chosen in the alert. Both variables belong to the
 * module, so a second field or sheet overwrites the value of the first.
 */
import type { CardFieldProps } from '@stripe/stripe-react-native';
import { useEffect } from 'react';
import { TextInput } from 'react-native';
import { API_URL } from '../Device/environment';
import { showAlert } from '../Display/alert';
import { unanswered } from './retrieveStripeIntent';
import type { Stripe, StripeError, StripeIntent } from './types';

/** Plays the card company together with the local server. */
const ACCEPTED = '4242 4242 4242 4242';
const REFUSED = '4000 0000 0000 0002';
const ASKS_BANK = '4000 0027 6000 3184';

interface Confirmation {
  payment_method?: string;
  error?: StripeError;
}

let cardNumber = '';
let sheetSecret = '';

/** The server remembers the payments, also when the page is loaded anew. */
async function ask<Answer extends { error?: StripeError }>(path: string, body: object): Promise<Answer> {
  // A failed request and a body that is not JSON both end in the catch, so callers get an `error`
  // and no rejection. The HTTP status is not looked at: a refusal has to stand in the body.
  try {
    const answer = await fetch(`${API_URL}/provider/stripe/${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    return (await answer.json()) as Answer;
  } catch {
    return { error: { code: 'Unknown', message: 'There is no connection. Please try again.' } } as Answer;
  }
}

const confirm = (client_secret: string, card_number: string): Promise<Confirmation> =>
  ask('confirm', { client_secret, card_number });

/**
 * Settles only when a button is pressed; null means that the user left without choosing a card.
 */
const askForPayment = (): Promise<string | null> =>
  new Promise((resolve) => {
    showAlert({
      title: 'Test payment',
      buttons: [
        { text: 'Pay', onPress: () => resolve(ACCEPTED) },
        { text: 'Refuse', onPress: () => resolve(REFUSED) },
        { text: 'Leave it to the bank', onPress: () => resolve(ASKS_BANK) },
        { text: 'Cancel', isWayOut: true, onPress: () => resolve(null) },
      ],
    });
  });

export const stripe: Stripe = {
  init: async () => {},

  async confirmCardSetup(clientSecret) {
    const { payment_method, error } = await confirm(clientSecret, cardNumber);
    return error ? { error } : { paymentMethodId: payment_method };
  },

  async initSheet(options) {
    // Options without a secret give the error below, and they also forget the secret of an earlier
    // sheet.
    sheetSecret = ('paymentIntentClientSecret' in options && options.paymentIntentClientSecret) || '';
    return sheetSecret ? {} : { error: { code: 'Failed', message: 'There is no payment to confirm' } };
  },

  async presentSheet() {
    const number = await askForPayment();
    if (!number) return { error: { code: 'Canceled', message: 'The payment has been canceled' } };
    return { error: (await confirm(sheetSecret, number)).error };
  },

  async retrieveIntent(client_secret) {
    const intent = await ask<StripeIntent>('retrieve', { client_secret });
    // `ask` describes a lost connection in general words; here they are exchanged for those that
    // fit a payment or a card. Errors with another code pass unchanged.
    return intent.error?.code === 'Unknown' ? { error: unanswered(client_secret) } : intent;
  },

  handleUrl: async () => false,
};

type Props = Pick<CardFieldProps, 'placeholders' | 'cardStyle' | 'style' | 'postalCodeEnabled'>;

export function StripeCardField({ placeholders, cardStyle, style }: Props) {
  // The number must not outlive its field: without this cleanup a later confirmation could send
  // the card typed on an earlier page.
  useEffect(
    () => () => {
      cardNumber = '';
    },
    [],
  );
  return (
    <TextInput
      aria-label="Card number"
      inputMode="numeric"
      placeholder={placeholders?.number}
      placeholderTextColor={cardStyle?.placeholderColor ?? '#8a8a8a'}
      onChangeText={(text) => {
        cardNumber = text;
      }}
      style={[
        {
          paddingHorizontal: 10,
          fontSize: 16,
          color: cardStyle?.textColor,
          backgroundColor: cardStyle?.backgroundColor,
          borderColor: cardStyle?.borderColor,
          borderWidth: cardStyle?.borderWidth,
          borderRadius: cardStyle?.borderRadius,
        },
        style,
      ]}
    />
  );
}
