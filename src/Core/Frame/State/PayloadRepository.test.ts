import type { ICacheDataSource, Replacer } from '../Contracts/storage';
import { Observable } from '../Observables/Observable';
import { PayloadRepository } from './PayloadRepository';

let values: Map<string, Observable<any>>;
let stored: string;
let payloads: PayloadRepository;

beforeEach(() => {
  values = new Map();
  const getCache = (key: string, initial: unknown) => {
    if (!values.has(key)) values.set(key, new Observable(initial));
    return { data: values.get(key), expire: 0 };
  };
  const updateCache = (key: string, value: unknown, _lifetime?: number, replacer?: Replacer) => {
    stored = JSON.stringify(value, replacer);
    return getCache(key, undefined).data!.next(value);
  };
  payloads = new PayloadRepository({ getCache, updateCache } as unknown as ICacheDataSource);
});

afterEach(() => PayloadRepository.setOnUpdate(() => {}));

test('each update replaces the whole record and is announced, also when nothing differs', () => {
  const announced = jest.fn();
  PayloadRepository.setOnUpdate(announced);
  const payload = payloads.getPayload('deals');
  expect(payload.value).toEqual({});
  payloads.updatePayload('deals', { a: 1, b: 2 });
  payloads.updatePayload('deals', { b: 2 });
  payloads.updatePayload('deals', { b: 2 });
  expect(payload.value).toEqual({ b: 2 });
  expect(announced.mock.calls.slice(1)).toEqual([
    ['deals', { b: 2 }],
    ['deals', { b: 2 }],
  ]);
});

test.each([
  [undefined, false],
  [0, false],
  ['', false],
  ['yes', true],
  [1, true],
])('a flag of %j counts as %s', (flag, counts) => {
  payloads.updatePayload('application', { disable_auto_init: flag, disable_fetch_configuration: flag });
  expect(payloads.getDisableAutoInit()).toBe(counts);
  expect(payloads.getDisableFetchConfiguration()).toBe(counts);
});

test('the copy on the device leaves out what only this process understands', () => {
  const reference = { provider: { description: 'Book' }, type: { description: 'IUpdateTipUseCase' } };
  const plain = { flag: true, texts: ['a'], nested: { description: 'plain', since: new Date(0) } };
  const payload = {
    ...plain,
    nested: { ...plain.nested, onPress: () => {} },
    updateTipUseCase: reference,
    view: { $$typeof: Symbol.for('react.memo'), type: () => null },
    screens: [{ name: 'Summary', component: () => null }],
    selected: new Observable(1),
  };
  expect(payloads.updatePayload('tip', payload).value).toBe(payload);
  expect(JSON.parse(stored)).toEqual(JSON.parse(JSON.stringify(plain)));
});

test('what a host has given a module ends with it, and is there again when it is placed once more', () => {
  const payload = payloads.getPayload('book');
  payloads.updatePayload('book', { type: 'appointment' });
  const remove = payloads.place('book');
  payloads.updatePayload('book', { type: 'customer' });
  remove();
  expect(payload.value).toEqual({});
  const removeAgain = payloads.place('book');
  expect(payload.value).toEqual({ type: 'customer' });
  removeAgain();
  payloads.updatePayload('book', {});
  payloads.place('book');
  expect(payload.value).toEqual({});
});

test('a module that is placed before its last place has gone keeps what it was given', () => {
  const removeFirst = payloads.place('payments');
  payloads.updatePayload('payments', { booking_transaction_id: 7 });
  const removeSecond = payloads.place('payments');
  removeFirst();
  expect(payloads.getPayload('payments').value).toEqual({ booking_transaction_id: 7 });
  removeSecond();
  expect(payloads.getPayload('payments').value).toEqual({});
});

test('a payload whose stored copy was lost is an empty one', () => {
  values.set('application', new Observable(null));
  expect(payloads.getDisableAutoInit()).toBe(false);
  expect(payloads.getPayload('application').value).toEqual({});
});
