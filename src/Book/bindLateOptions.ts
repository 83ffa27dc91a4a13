import { Application } from '#/Core/Frame/Application/Application';
import { asClass } from '#/Core/Frame/Container/asClass';
import type { Provider } from '#/Core/Frame/Container/Provider';
import type { Token } from '#/Core/Frame/Container/types';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { Observable } from '#/Core/Frame/Observables/Observable';

/**
 * As `bindLate`, for use cases that answer without a promise: the `Observable` that a host gets holds `first` until the
 * script has come, and what the host sets before is set then. Phones have the use case at once.
 */
export function bindLateOptions<Value>(
  provider: Provider,
  type: Token<{ execute(...args: any[]): Observable<Value> | void }>,
  first: Value,
  load: () => Promise<unknown>,
): void {
  const standIn = {
    execute(...args: unknown[]): Observable<Value> | void {
      const loading = load();
      const useCase = Application.providers.loadProvider(provider.token)!.resolveSync(type)!;
      if (useCase !== standIn) return useCase.execute(...args);
      const options = new Observable(first);
      loading.then(() => standIn.execute(...args)?.observe(options, (value) => options.next(value))).catch(reportError);
      return options;
    },
  };
  provider.bind(type).with(() => asClass(standIn));
}
