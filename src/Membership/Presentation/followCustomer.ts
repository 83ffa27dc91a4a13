import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { Handle } from '#/Core/Frame/Observables/ownership';

/**
 * Shows what is the customer's own. Beside the menu a page stays open while one customer signs out and the next one in, or
 * while they choose another language: then it is loaded anew.
 */
export function followCustomer<T>(
  viewModel: object,
  session: IAuthRepository,
  localization: ILocalizationRepository,
  load: () => Promise<Observable<T>>,
  show: (value: T) => void,
): void {
  let following: Handle | undefined;
  const follow = (loaded: Observable<T>): void => {
    following?.unsubscribe();
    following = loaded.observe(viewModel, show);
  };
  Observable.combine(viewModel, [session.getSID(), localization.getLanguage()]).observe(viewModel, ([sid]) => {
    // What went wrong the customer has read.
    if (sid) load().then(follow, () => {});
  });
}
