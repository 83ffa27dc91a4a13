import { inject, injectable, METADATA_TOKEN } from './injectable';
import { Provider } from './Provider';
import { ProvidersMap } from './ProvidersMap';
import type { Token } from './types';

interface IClock {
  now(): number;
}
interface IStore {
  read(key: string): string;
}
const IClockType: Token<IClock> = { description: 'IClock' };
const IStoreType: Token<IStore> = { description: 'IStore' };

class Greeting {
  constructor(
    readonly clock: IClock,
    readonly store: IStore,
  ) {}
}

test('the compiler refuses a list that does not fit the constructor', () => {
  injectable({ dependencies: [IClockType, IStoreType] })(Greeting);
  // @ts-expect-error -- wrong order
  injectable({ dependencies: [IStoreType, IClockType] })(Greeting);
  // @ts-expect-error -- one too few
  injectable({ dependencies: [IClockType] })(Greeting);
  // @ts-expect-error -- one too many
  injectable({ dependencies: [IClockType, IStoreType, IStoreType] })(Greeting);
  // @ts-expect-error -- forgotten
  injectable()(Greeting);
  // @ts-expect-error -- unknown lifetime
  injectable({ type: 'forever', dependencies: [IClockType, IStoreType] })(Greeting);

  const provider = new Provider(new ProvidersMap(), { description: 'Test' });
  // @ts-expect-error -- what the token yields is no store
  const store: IStore | undefined = provider.resolveSync(IClockType);
  expect(store).toBeUndefined();
  // @ts-expect-error -- a class without the interface
  provider.bind(IClockType).with(() => Greeting);
});

// TypeScript declares arguments from the last to the first, and the class after them.
test.each([
  [undefined, { type: 'multiton', dependencies: [IClockType, IStoreType] }],
  [{ type: 'singleton' }, { type: 'singleton', dependencies: [IClockType, IStoreType] }],
  [{ dependencies: [IStoreType] }, { type: 'multiton', dependencies: [IStoreType] }],
] as const)('%j is laid over the tokens of the single arguments', (options, record) => {
  class Example {}
  inject(IStoreType)(Example);
  inject(IClockType)(Example);
  (injectable(options as object) as (Class: object) => void)(Example);
  expect((Example as { [METADATA_TOKEN]?: unknown })[METADATA_TOKEN]).toEqual(record);
});
