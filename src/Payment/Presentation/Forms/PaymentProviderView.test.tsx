import { act, render, screen } from '@testing-library/react-native';
import { PaymentModuleComponentFactory } from '#/Payment/PaymentModuleComponentFactory';
import type { PaymentProviderHandle, PaymentSetup } from '#/Payment/types';
import { device } from '#/Platform/Device/device';
import { stripe as fake } from '#/Platform/Payment/fakes/stripe';
import { PaymentProviderView } from './PaymentProviderView';

jest.mock('#/Platform/Payment/stripe', () => ({
  stripe: jest.requireActual<typeof import('#/Platform/Payment/fakes/stripe')>('#/Platform/Payment/fakes/stripe')
    .stripe,
  StripeCardField: 'CardField',
}));

const setup = (type: string, client_secret = 'secret_1'): PaymentSetup => ({
  type,
  payload: { client_secret, public_key: 'pk_1' },
});

const handles: PaymentProviderHandle[] = [];
const keep = (handle: PaymentProviderHandle) => void handles.push(handle);
const form = (value?: PaymentSetup, hide?: boolean) => (
  <PaymentProviderView value={value} hide={hide} onPaymentProvider={keep} />
);
const draw = async (value?: PaymentSetup, hide?: boolean) => {
  render(form(value, hide));
  await act(() => jest.advanceTimersByTimeAsync(0));
};
const argumentsOf = (name: string) => fake.calls.filter(([called]) => called === name).map(([, argument]) => argument);

beforeAll(() => PaymentModuleComponentFactory.create());
beforeEach(() => {
  handles.length = 0;
  fake.reset();
});

test.each<[what: string, value: PaymentSetup | undefined, hide: boolean]>([
  ['cash', setup('cash'), false],
  ['a way of paying that has just been invented', setup('constructor'), false],
  ['no setup', undefined, false],
  ['a hidden form', setup('stripe_setup_create'), true],
])('nothing is drawn for %s', async (_, value, hide) => {
  await draw(value, hide);
  expect([screen.toJSON(), handles]).toEqual([null, []]);
});

test('a setup without its secret is told of, and can not be submitted', async () => {
  await draw(setup('stripe_payment_create', ''));
  expect(screen.getByText('Unable to load provider!')).toBeTruthy();
  expect([handles, fake.calls]).toEqual([[], []]);
});

test('a refused card stays in its field, and the next try confirms the setup that has come since', async () => {
  await draw(setup('stripe_setup_create'));
  const field = screen.UNSAFE_getByType('CardField' as never);
  const refusal = { code: 'Failed', message: 'Declined' };
  fake.answers.confirmCardSetup = { error: refusal };
  await expect(handles[0]!.submit(setup('stripe_setup_create'))).rejects.toMatchObject(refusal);

  fake.answers.confirmCardSetup = {};
  const next = setup('stripe_setup_create', 'secret_2');
  screen.rerender(form(next));
  expect(await handles[0]!.submit(next)).toEqual({ type: 'stripe_setup_create', token: '' });
  expect(argumentsOf('confirmCardSetup')).toEqual(['secret_1', 'secret_2']);
  expect(screen.UNSAFE_getByType('CardField' as never)).toBe(field);
  expect(argumentsOf('init')).not.toContainEqual(expect.objectContaining({ urlScheme: expect.anything() }));
});

test.each(['stripe_payment_create', 'stripe_payment_validate'])('"%s" pays in the sheet, in our look', async (type) => {
  await draw(setup(type));
  expect(screen.toJSON()).toBeNull();
  const next = setup(type, 'secret_2');
  screen.rerender(form(next));
  expect(handles).toHaveLength(2);
  expect(await handles[1]!.submit(next)).toEqual({ type, token: 'pi_test' });
  expect(argumentsOf('init')).toEqual([expect.objectContaining({ urlScheme: `${device.applicationId}://` })]);
  expect(argumentsOf('initSheet')).toMatchObject([
    {
      paymentIntentClientSecret: 'secret_2',
      appearance: { shapes: { borderRadius: 8 }, colors: { icon: '#040504' } },
    },
  ]);
});

test('a form whose provider can not be reached says so when it is submitted', async () => {
  jest.spyOn(fake, 'init').mockRejectedValue(new Error('No key'));
  for (const type of ['stripe_payment_create', 'stripe_setup_create']) {
    await draw(setup(type));
    await expect(handles.at(-1)!.submit(setup(type))).rejects.toThrow('Stripe is not loaded!');
  }
});
