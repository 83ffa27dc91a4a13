import { Application } from '#/Core/Frame/Application/Application';
import { asClass } from '#/Core/Frame/Container/asClass';
import type { Provider } from '#/Core/Frame/Container/Provider';
import type { Token } from '#/Core/Frame/Container/types';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { Observable } from '#/Core/Frame/Observables/Observable';

/**
 * As `bindLate`, for use cases whose callers do not wait: they get an `Observable` that holds `first` until the script has
 * come. What they set before that is set then. On phones, and once the script is there, all happens at once.
 */
export function bindLateOptions<Value>(
  provider: Provider,
  type: Token<{ execute(...args: any[]): Observable<Value> | void }>,
  first: Value,
  load: () => Promise<unknown>,
): void {
  const contract = {
    execute(...args: unknown[]) {
      const loading = load();
      const ask = () => {
        const useCase = Application.providers.loadProvider(provider.token)?.resolveSync(type);
        return useCase && useCase !== contract ? { answer: useCase.execute(...args) } : undefined;
      };
      const present = ask();
      if (present) return present.answer;
      const options = new Observable(first);
      loading.then(() => ask()?.answer?.observe(options, (value) => options.next(value))).catch(reportError);
      return options;
    },
  };
  provider.bind(type).with(() => asClass(contract));
}
