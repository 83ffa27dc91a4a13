import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { ICoordinatorService as ICoreCoordinatorService } from '#/Core/Frame/Contracts/navigation';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { Handle } from '#/Core/Frame/Observables/ownership';

/** Loads a part of a page, which follows it from then on. */
export function createPart<T>(
  viewModel: object,
  load: { execute(): Promise<Observable<T>> },
  show: (value: T) => void,
): () => Promise<void> {
  let following: Handle | undefined;
  return async () => {
    const loaded = await load.execute();
    following?.unsubscribe();
    following = loaded.observe(viewModel, show);
  };
}

/**
 * Shows what is the customer's own. Beside the menu a page stays open while one customer signs out and the next one in, or
 * while they choose another language: then it is loaded anew.
 */
export function followCustomer(
  viewModel: object,
  core: Pick<ICoreCoordinatorService, 'showLoading' | 'hideLoading' | 'showError'>,
  session: IAuthRepository,
  localization: ILocalizationRepository,
  parts: Array<() => Promise<void>>,
): void {
  const load = async (): Promise<void> => {
    // View models ask while their screen is being drawn, when no other view may change.
    await Promise.resolve();
    core.showLoading().catch(reportError);
    const failures = new Set<string>();
    await Promise.all(parts.map((part) => part().catch(({ message }: Error) => failures.add(message))));
    core.hideLoading();
    // Without a connection all parts fail alike, which is said once.
    for (const description of failures) core.showError({ description }).catch(reportError);
  };
  Observable.combine(viewModel, [session.getSID(), localization.getLanguage()]).observe(viewModel, ([sid]) => {
    if (sid) void load();
  });
}
