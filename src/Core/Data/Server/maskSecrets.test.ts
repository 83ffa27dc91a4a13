import { maskSecrets } from './maskSecrets';

test('masks secret fields at every depth and keeps the rest', () => {
  const record = {
    Authorization: 's3cret',
    body: { username: 'ann', new_password: 's3cret', tries: 2, session: [{ sid: 's3cret', id: 7 }] },
    social: { id_token: 's3cret', oauth_id: 1234, code_verifier: 's3cret' },
    sheet: { paymentIntentClientSecret: 's3cret', style: 'alwaysLight' },
    bank: { account_number: 1234, bank_sort_code: '12-34', name: 'Ann' },
    error: Object.assign(new Error('Refused'), { code: 400 }),
    side: 'left',
    tokens: 3,
    none: null,
  };
  const before = structuredClone(record.body);

  expect(maskSecrets(record)).toEqual({
    Authorization: '***',
    body: { username: 'ann', new_password: '***', tries: 2, session: [{ sid: '***', id: 7 }] },
    social: { id_token: '***', oauth_id: '***', code_verifier: '***' },
    sheet: { paymentIntentClientSecret: '***', style: 'alwaysLight' },
    bank: { account_number: '***', bank_sort_code: '***', name: 'Ann' },
    error: { message: 'Refused', code: 400 },
    side: 'left',
    tokens: 3,
    none: null,
  });
  expect(record.body).toEqual(before);
});

test('names what is no data in place of copying it', () => {
  class View {
    readonly parent = this;
  }
  const error = Object.assign(new Error('Refused'), { target: new View(), at: new Date(0) });
  expect(maskSecrets({ error })).toEqual({
    error: { message: 'Refused', target: '[object Object]', at: '1970-01-01T00:00:00.000Z' },
  });
});

const encoded = encodeURIComponent;

test.each([
  ['a path', 'https://studio/api/client/register_token_infos/id:s3cret', 'register_token_infos/id:***'],
  ['a link to a new password', 'https://studio/recover-password/s3cret?a=1', 'recover-password/***?a=1'],
  ['a query', 'https://studio/?id=5&auto_login_token=s3cret#top', '?id=5&auto_login_token=***#top'],
  ['the way back from a payment', 'app://back?payment_intent_client_secret=s3cret&b=1', '=***&b=1'],
  ['brackets', `?${encoded('qv_payload[authorization]')}=s3cret&b=1`, '=***&b=1'],
  ['an address in an address', `https://a/?next=${encoded('https://b/?sid=s3cret')}`, encoded('?sid=***')],
  ['a record in a query', `https://a/?query=${encoded('{"password":"s3cret"}')}`, encoded('{"password":"***"}')],
  ['a JSON text', '{"token": "s3cret", "id": 5}', '"id":5'],
  ['a JSON text in another', JSON.stringify({ value: JSON.stringify({ sid: 's3cret' }) }), '***'],
  [
    'a command line',
    `curl 'https://a' -d '{"a":{"password":"my \\" s3cret"},"b":1}'`,
    `-d '{"a":{"password":"***"},"b":1}'`,
  ],
  ['a number', `-d '{"account_number":53237,"b":1}'`, `-d '{"account_number":"***","b":1}'`],
  ['a text that is cut off', '{"data":{"session":{"sid":"s3cret', '"sid":"***"'],
])('masks a secret in %s', (_, text, rest) => {
  const masked = maskSecrets(text);
  expect(masked).toContain(rest);
  expect(masked).not.toMatch(/s3cret|53237/);
  // Records are masked where they are made and again where they are sent.
  expect(maskSecrets(masked)).toBe(masked);
});

test.each([
  'Password: too short',
  'https://a/?id=5&query=%7B%22phrase%22%3A%22yoga%22%7D',
  '100%',
  '<a href="/?id=1">x</a>',
])('leaves %s alone', (text) => expect(maskSecrets(text)).toBe(text));
