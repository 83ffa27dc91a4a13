/*
 * Keeps one menu entry that offers to sign in or to sign out, depending on the user. The
 * constructor computes it once and then again whenever the user or the configuration changes,
 * while `execute` hands out the same observable to its callers.
 */
import { IAccountRepositoryType, type IAccountRepository, type User } from '#/Account/types';
import { IMenuRepositoryType, type IMenuRepository, type MenuOption } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { isSignedIn } from '../isSignedIn';
import type { IGetLoginOptionUseCase } from './types';

@injectable({ dependencies: [IAccountRepositoryType, IMenuRepositoryType, IConfigurationRepositoryType] })
export class GetLoginOptionUseCase implements IGetLoginOptionUseCase {
  private readonly option: Observable<MenuOption>;

  constructor(
    { user }: IAccountRepository,
    private readonly menuRepository: IMenuRepository,
    // The entry's title stands in the configuration, and changes with the language.
    { configuration }: IConfigurationRepository,
  ) {
    // Gives the observable an entry from the start, since its type leaves no room for null.
    this.option = new Observable(this.getOption(user.value));
    // The configuration's value is not used: it is observed only so that the titles are read
    // again.
    Observable.combine(this, [user, configuration] as const).observe(this, ([current]) =>
      this.option.next(this.getOption(current)),
    );
  }

  execute(): Observable<MenuOption> {
    return this.option;
  }

  /**
   * Anonymous users and null both get the login entry.
   */
  private getOption(user: User | null): MenuOption {
    return isSignedIn(user) ? this.menuRepository.getLogoutMenuOption() : this.menuRepository.getLoginMenuOption();
  }
}
