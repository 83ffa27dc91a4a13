import { IAccountRepositoryType, type IAccountRepository } from '#/Account/types';
import type { MenuOption } from '#/App/Data/types';
import { IAuthCoordinatorServiceType, type IAuthCoordinatorService } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import {
  IAuthRepositoryType,
  IGetSelectedProfileUseCaseType,
  type IAuthRepository,
  type IGetSelectedProfileUseCase,
} from '#/Core/Frame/Contracts/session';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { release } from '#/Core/Frame/Observables/ownership';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import {
  ICoordinatorServiceType as IMediaLibraryCoordinatorServiceType,
  type ICoordinatorService as IMediaLibraryCoordinatorService,
} from '#/MediaLibrary/types';
import { restartTab } from '#/Platform/Storage/otherTabs';
import { isSignedIn } from '../isSignedIn';
import { IMenuServiceType, type IMenuService } from '../Menu/types';
import type { IFollowSessionUseCase } from './types';

@injectable({
  type: 'singleton',
  dependencies: [
    IAuthRepositoryType,
    IGetSelectedProfileUseCaseType,
    IAccountRepositoryType,
    IAuthCoordinatorServiceType,
    IMediaLibraryCoordinatorServiceType,
    IConfigurationRepositoryType,
    IMenuServiceType,
    IDebugRepositoryType,
  ],
})
export class FollowSessionUseCase implements IFollowSessionUseCase {
  /** Of the present start. Android can close the window of a living process, and the next one starts anew. */
  private start = {};

  constructor(
    private readonly session: IAuthRepository,
    private readonly getRegion: IGetSelectedProfileUseCase,
    private readonly account: IAccountRepository,
    private readonly auth: IAuthCoordinatorService,
    private readonly mediaLibrary: IMediaLibraryCoordinatorService,
    private readonly configuration: IConfigurationRepository,
    private readonly menus: IMenuService,
    private readonly debug: IDebugRepository,
  ) {}

  execute(): () => void {
    release(this.start);
    this.start = {};
    this.session.followOtherTabs((goOn) => {
      this.followOtherTab(goOn).catch(reportError);
    });
    let isStarted = false;
    let last = { sid: '', region: this.getRegion.execute().value };
    const first = this.session.getSID().value ?? '';
    let guestPages: MenuOption[] = [];
    Observable.combine(this.start, [this.session.getSID(), this.getRegion.execute()]).observe(
      this.start,
      ([sid = '', region]) => {
        const isNewSession = sid !== last.sid;
        const isNewRegion = region !== last.region;
        last = { sid, region };
        if (isNewSession && !isStarted) guestPages = this.menus.getLoadedOptions();
        if (isNewSession && !sid) this.mediaLibrary.dismissMediaPlayer().catch(reportError);
        // Before the application has started, the welcome screen asks for the region, and loads its configuration.
        if (isNewRegion) void this.reload(isStarted);
        else if (isNewSession && isStarted) void this.reload();
      },
    );
    return () => {
      isStarted = true;
      // The menus were loaded for a guest. The first page, which has opened since, was not.
      if (last.sid !== first && isSignedIn(this.account.user.value)) void this.reload(false, guestPages);
    };
  }

  /**
   * What a guest has begun goes on after a sign-in. What a customer has begun ends with their session, also what lies
   * outside of the application's screens, such as the window of a payment.
   */
  private async followOtherTab(goOn: () => void): Promise<void> {
    const { user } = this.account;
    const isGuest = !this.session.getSID().value || user.value?.isAnonymous;
    goOn();
    if (!isGuest) return restartTab();
    await this.account.getUser();
    // As if the customer had filled in the form that is open here.
    if (isSignedIn(user.value) && this.auth.getIsShowedSign()) await this.auth.navigateToFinish();
  }

  private async reload(isRegionNew = false, pages?: readonly MenuOption[]): Promise<void> {
    // The next request must already be one of the new session.
    await waitTimeout(0);
    try {
      await Promise.all([
        isRegionNew && this.configuration.loadConfiguration(),
        this.menus.reloadMenuOptions(true, pages),
      ]);
      // The application's own sign-in has asked by now. After one that a host has opened nobody does.
      await this.account.getUser();
    } catch (error) {
      this.debug.send({ type: 'reload_menu_options_error', data: { error } });
    }
  }
}
