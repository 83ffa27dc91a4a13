import { retrieveStripeIntent } from './retrieveStripeIntent';

const look = (answer: () => Promise<Response>, clientSecret = 'pi_1_secret_2') => {
  const ask = jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
  return { ask, intent: retrieveStripeIntent('pk_1', clientSecret) };
};

test('the state of a payment is told in the words of the library', async () => {
  const { ask, intent } = look(async () => Response.json({ id: 'pi_1', status: 'requires_capture' }));
  expect(await intent).toEqual({ id: 'pi_1', status: 'RequiresCapture' });
  expect(ask.mock.calls[0]).toMatchObject([
    'https://api.stripe.com/v1/payment_intents/pi_1?client_secret=pi_1_secret_2',
    { headers: { Authorization: 'Bearer pk_1' } },
  ]);
});

test('a card that is being saved has an address of its own, and tells which card it is', async () => {
  const answer = async () => Response.json({ id: 'seti_1', status: 'succeeded', payment_method: 'pm_1' });
  const { ask, intent } = look(answer, 'seti_1_secret_2');
  expect(await intent).toEqual({ id: 'seti_1', status: 'Succeeded', paymentMethodId: 'pm_1' });
  expect(ask.mock.lastCall?.[0]).toBe('https://api.stripe.com/v1/setup_intents/seti_1?client_secret=seti_1_secret_2');
});

test.each<[string, () => Promise<Response>, object]>([
  ['no connection', () => Promise.reject(new TypeError('Network request failed')), { code: 'Unknown' }],
  ['a page of the hotel', async () => new Response('<html>'), { code: 'Unknown' }],
  [
    'a refusal',
    async () => Response.json({ error: { code: 'resource_missing', message: 'No such payment' } }, { status: 404 }),
    { code: 'resource_missing', message: 'No such payment' },
  ],
])('an error is an answer: %s', async (_, answer, error) => {
  expect(await look(answer).intent).toMatchObject({ error });
});
