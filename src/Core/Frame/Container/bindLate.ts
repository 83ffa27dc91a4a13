import { Application } from '../Application/Application';
import { asClass } from './asClass';
import { destroyMultitons } from './destroyMultitons';
import type { Provider } from './Provider';
import type { Token } from './types';

type Contract<Operation extends string> = Record<Operation, (...args: any[]) => Promise<unknown>>;

/**
 * Binds what other modules ask of one whose classes come in a late script: to depend on it, as the shell does at the
 * start, loads nothing. The first call does, by `load`, which binds the class itself to the same token. When the script
 * can't be had the call fails, and the next one tries again.
 */
export function bindLate<Operation extends string>(
  provider: Provider,
  type: Token<Contract<Operation>>,
  operation: Operation,
  load: () => Promise<unknown>,
): void {
  const run = async (...args: unknown[]): Promise<unknown> => {
    await load();
    const instance = Application.providers.loadProvider(provider.token)?.resolveSync(type);
    if (!instance || instance === contract) throw new Error(`${type.description} is missing!`);
    try {
      return await instance[operation](...args);
    } finally {
      destroyMultitons([instance]);
    }
  };
  const contract = { [operation]: run } as Contract<Operation>;
  provider.bind(type).with(() => asClass(contract));
}
