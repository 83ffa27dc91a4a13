import type { PaymentSetupPayload } from '#/Payment/types';
import { device } from '#/Platform/Device/device';
import { cancelled, stripe as fake } from '#/Platform/Payment/fakes/stripe';
import type { StripeIntent } from '#/Platform/Payment/types';
import { requestStripePayment } from './requestStripePayment';

const lost = { code: 'Unknown', message: 'No connection' };
const refused = { code: 'Failed', message: 'Your card has expired.', declineCode: 'expired_card' };

const setup = (payload?: PaymentSetupPayload) => ({
  type: 'stripe_payment_create',
  payload: { client_secret: 'pi_1_secret_2', public_key: 'pk_1', ...payload },
});
const pay = (payload?: PaymentSetupPayload) => requestStripePayment(setup(payload));
const calls = () => fake.calls.map(([name]) => name);
const timesAsked = () => calls().filter((name) => name === 'presentSheet').length;

beforeEach(() => fake.reset());

test('the customer pays in the sheet of the business that the setup names', async () => {
  expect(await pay({ merchant_id: 'merchant.1' })).toEqual({ type: 'stripe_payment_create', token: 'pi_test' });
  expect(calls()).toEqual(['init', 'retrieveIntent', 'initSheet', 'presentSheet', 'retrieveIntent']);
  expect(fake.calls[0]).toEqual([
    'init',
    { publishableKey: 'pk_1', urlScheme: `${device.applicationId}://`, merchantId: 'merchant.1' },
  ]);
});

test('a payment whose look-up fails after "Pay" is completed by the next press, without a second sheet', async () => {
  jest.spyOn(fake, 'presentSheet').mockImplementationOnce(async () => {
    fake.calls.push(['presentSheet']);
    fake.answers.retrieveIntent = { error: lost };
    return {};
  });
  await expect(pay()).rejects.toMatchObject({ ...lost, code: 'outcome_unknown' });
  fake.answers.retrieveIntent = { id: 'pi_1', status: 'Succeeded' };
  expect(await pay()).toMatchObject({ token: 'pi_1' });
  expect(timesAsked()).toBe(1);
});

test.each<[found: string, intent: StripeIntent, timesAsked: number]>([
  ['is paid', { id: 'pi_1', status: 'Succeeded' }, 0],
  ['is on its way', { id: 'pi_1', status: 'Processing' }, 0],
  ['is reserved on the card', { id: 'pi_1', status: 'RequiresCapture' }, 0],
  ['was refused before', { id: 'pi_1', status: 'RequiresPaymentMethod' }, 1],
  ['was left at the check of the bank', { id: 'pi_1', status: 'RequiresAction' }, 1],
])('after a restart a payment that %s', async (_, intent, times) => {
  fake.answers.retrieveIntent = intent;
  expect(await pay()).toMatchObject({ token: 'pi_1' });
  expect(timesAsked()).toBe(times);
});

test('a look-up that fails at first keeps nobody from paying', async () => {
  jest.spyOn(fake, 'retrieveIntent').mockResolvedValueOnce({ error: lost });
  expect(await pay()).toMatchObject({ token: 'pi_test' });
  expect(timesAsked()).toBe(1);
});

test.each([cancelled, { error: refused }])(
  'a payment is made when Stripe has it, though the sheet ends with %j',
  async (end) => {
    jest.spyOn(fake, 'presentSheet').mockImplementationOnce(async () => {
      fake.answers.retrieveIntent = { id: 'pi_1', status: 'Succeeded' };
      return end;
    });
    expect(await pay()).toMatchObject({ token: 'pi_1' });
  },
);

test.each(['initSheet', 'presentSheet'] as const)(
  '%s fails with the record of Stripe, or with our code for a closed sheet',
  async (step) => {
    fake.answers[step] = { error: refused };
    await expect(pay()).rejects.toMatchObject(refused);
    fake.answers[step] = cancelled;
    await expect(pay()).rejects.toMatchObject({ code: -2 });
  },
);

const gb = { merchantCountryCode: 'GB' };

test.each<[PaymentSetupPayload, object]>([
  [{ google_pay: true, apple_pay: true, merchant_id: 'm' }, {}],
  [{ country_code: 'gb' }, { country: 'GB' }],
  [
    { country_code: 'gb', google_pay: true, apple_pay: true },
    { country: 'GB', googlePay: { ...gb, testEnv: false } },
  ],
  [
    { country_code: 'gb', google_pay: true, test_env: true },
    { country: 'GB', googlePay: { ...gb, testEnv: true } },
  ],
  [
    { country_code: 'gb', apple_pay: true, merchant_id: 'm' },
    { country: 'GB', applePay: gb },
  ],
])('the wallets of %j', async (payload, expected) => {
  await pay({ ...payload, return_url: 'app://stripe-redirect' });
  const options = fake.calls.find(([name]) => name === 'initSheet')?.[1] as Record<string, any>;
  const { defaultBillingDetails, googlePay, applePay, returnURL } = options;
  expect({ ...defaultBillingDetails.address, googlePay, applePay }).toEqual(expected);
  expect(returnURL).toBe('app://stripe-redirect');
});
