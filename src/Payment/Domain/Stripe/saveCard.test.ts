import { stripe } from '#/Platform/Payment/fakes/stripe';
import type { StripeIntent } from '#/Platform/Payment/types';
import { saveCard } from './saveCard';

const type = 'stripe_setup_create';
const failed = { code: 'Failed', message: 'It did not work.' };
const offline = { code: 'Unknown', message: 'No connection' };

beforeEach(() => stripe.reset());

test.each<[found: string, setup: StripeIntent, outcome: object]>([
  [
    'is confirmed all the same',
    { id: 'seti_1', status: 'Succeeded', paymentMethodId: 'pm_1' },
    { type, token: 'pm_1' },
  ],
  ['is refused', { id: 'seti_1', status: 'RequiresPaymentMethod' }, failed],
  ['can not be asked for', { error: offline }, offline],
])('a card whose confirmation fails and that %s', async (_, setup, outcome) => {
  stripe.answers.confirmCardSetup = { error: failed };
  stripe.answers.retrieveIntent = setup;
  const saved = saveCard({ type, payload: { client_secret: 'seti_1_secret_2' } });
  expect(await saved.catch((error: Error) => error)).toMatchObject(outcome);
});
