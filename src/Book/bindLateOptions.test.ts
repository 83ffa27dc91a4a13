import { Application } from '#/Core/Frame/Application/Application';
import { asClass } from '#/Core/Frame/Container/asClass';
import type { Token } from '#/Core/Frame/Container/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { bindLateOptions } from './bindLateOptions';

interface UseCase<Argument, Answer> {
  execute(argument: Argument): Answer;
}
const getType: Token<UseCase<string, Observable<string[]>>> = { description: 'IGetTimes' };
const setType: Token<UseCase<number, void>> = { description: 'ISetStep' };
const key = { description: 'HostedProvider' };

function register(load: () => Promise<void>) {
  const factory = () => {
    const provider = Application.createProvider(key);
    bindLateOptions(provider, getType, [], load);
    bindLateOptions(provider, setType, undefined, load);
    return provider;
  };
  Application.providers.set(key, { factory });
  const provider = Application.providers.loadProvider(key)!;
  const times = new Observable(['from']);
  const bind = () => {
    provider.bind(getType).with(() => asClass({ execute: (kind: string) => times.next([...times.value, kind]) }));
    provider.bind(setType).with(() => asClass({ execute: (step: number) => void times.next([`every ${step}`]) }));
  };
  return { times, bind, get: provider.resolveSync(getType)!, set: provider.resolveSync(setType)! };
}

test('a host can ask and set before the script is there, and hears of later changes', async () => {
  let come = () => {};
  const { times, bind, get, set } = register(() => new Promise((resolve) => (come = resolve)));
  set.execute(30);
  const [setStep, options] = [come, get.execute('to')];
  expect(options.value).toEqual([]);
  bind();
  setStep();
  come();
  await Promise.resolve().then(() => undefined);
  expect(options.value).toEqual(['every 30', 'to']);
  times.next(['later']);
  expect(options.value).toEqual(['later']);
  // From now on nothing lies between.
  expect(get.execute('from')).toBe(times);
});

test('phones have all at once', () => {
  const { times, bind, get } = register(async () => bind());
  expect(get.execute('to')).toBe(times);
});
