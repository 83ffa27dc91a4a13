import type { IDebugRepository } from '#/Core/Frame/Contracts/debug';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import type { ValidationRule } from '#/Core/Frame/Contracts/validation';
import { ValidateUseCase } from './ValidateUseCase';
import { ValidationRepository } from './ValidationRepository';

const get = jest.fn();
const send = jest.fn();
let validations: ValidationRepository;
let validate: ValidateUseCase;

beforeEach(() => {
  jest.resetAllMocks();
  validations = new ValidationRepository({ get } as unknown as IAPIHTTPDataSource);
  validate = new ValidateUseCase(validations, { send } as IDebugRepository);
});

async function check(rule: Omit<ValidationRule, 'name'>, text: string | undefined) {
  get.mockResolvedValue({ data: [{ path: 'register', fields: [{ name: 'email', ...rule }] }] });
  await validations.preload();
  return validate.execute('register', { email: text }).email;
}

test.each<[string, string, boolean]>([
  ['/^[0-9]+$/', '12', true],
  ['/^[0-9]+$/', '12a', false],
  ['^[0-9]+$', '12', true],
  ['[0-9]', 'a1b', true],
  ['/^[a-z]+$/i', 'ABC', true],
  ['/^[a-z]+$/', 'ABC', false],
  ['/^b$/gim', 'a\nB', true],
  ['/^b$/g', 'a\nb', false],
  ['/^b$/u', 'b', true],
  ["/^[\\p{L}' -]+$/u", 'Zoë', true],
  ['^\\p{L}+$', 'Zoë', true],
  ['/^\\p{L}+$/i', '7', false],
  // A flag that only other languages have.
  ['/^[a-z]+$/D', '7', true],
  // These would refuse everybody, since JavaScript reads them otherwise.
  ['/\\A[a-z]+\\z/i', 'Zoe', true],
  ['^[[:alpha:]]+$', 'Zoe', true],
  ['~^[a-z]+$~i', 'Zoe', true],
  ['^[a-z]+/[a-z]{2}$', 'a/bc', true],
  ['', 'anything', true],
])('%s on %j: %s', async (regex, text, fits) => {
  expect(await check({ regex, required: false }, text)).toEqual({ error: !fits, required: false });
});

test.each<[string, boolean | undefined, boolean]>([
  ['^.*$', true, true],
  ['^.+$', false, false],
  ['^.*$', undefined, false],
  ['^.+$', undefined, true],
])('nothing entered for %s, required %s: error %s', async (regex, required, error) => {
  expect(await check({ regex, required }, '')).toEqual({ error, required: Boolean(required) });
  expect(await check({ regex, required }, undefined)).toEqual({ error, required: Boolean(required) });
});

test('a pattern that cannot be read lets the customer go on', async () => {
  expect(await check({ regex: '/(/', required: true }, 'a')).toEqual({ error: false, required: true });
  expect(await check({ regex: '/(/', required: true }, '')).toEqual({ error: true, required: true });
  expect(send).toHaveBeenCalledWith({ type: 'validation_error', data: expect.stringContaining('email') });
});

test('a field and a form without rules are fine, also after a failed load', async () => {
  const free = { error: false, required: false };
  expect(validate.execute('register', { email: '', phone: '1' })).toEqual({ email: free, phone: free });
  expect(send).toHaveBeenCalledWith({ type: 'validation_error', data: 'No validations for path register' });

  await check({ regex: 'a', required: true }, 'a');
  get.mockRejectedValue(new Error('offline'));
  await expect(validations.preload()).rejects.toThrow('offline');
  expect(validate.execute('register', { email: 'b', phone: '1' })).toEqual({
    email: { error: true, required: true },
    phone: free,
  });
});
