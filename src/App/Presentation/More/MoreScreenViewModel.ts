import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Account/types';
import { isSignedIn } from '#/App/Domain/isSignedIn';
import {
  IGetApplicationVersionUseCaseType,
  IGetAutomatedInfoUseCaseType,
  type IGetApplicationVersionUseCase,
  type IGetAutomatedInfoUseCase,
} from '#/App/Domain/Options/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/App/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { createHost } from '../whileOpening';
import { followUser, getPortrait } from './portrait';
import type { IMoreScreenViewModel, MoreViewData } from './types';

/** In milliseconds, between two presses that belong together. */
const DOUBLE_PRESS = 400;

@injectable({
  dependencies: [
    IGetUserUseCaseType,
    IGetAutomatedInfoUseCaseType,
    ICoordinatorServiceType,
    IGetApplicationVersionUseCaseType,
    IConfigurationRepositoryType,
  ],
})
export class MoreScreenViewModel extends ViewModel<MoreViewData> implements IMoreScreenViewModel {
  readonly host = createHost(this);
  private lastPress = 0;

  constructor(
    getUser: IGetUserUseCase,
    getAutomatedInfo: IGetAutomatedInfoUseCase,
    private readonly coordinatorService: ICoordinatorService,
    getApplicationVersion: IGetApplicationVersionUseCase,
    { configuration }: IConfigurationRepository,
  ) {
    super({
      automated_info: getAutomatedInfo.execute(),
      ...getApplicationVersion.execute(),
      ...getPortrait(null),
      hasUser: false,
      email: '',
      loading: false,
      error: '',
    });
    // The maker's texts change with the language, which is chosen on a screen above this one.
    configuration.observe(this, () => this.updateViewData({ automated_info: getAutomatedInfo.execute() }));
    followUser(this, getUser, (user) => {
      this.updateViewData({ hasUser: isSignedIn(user), email: user?.username ?? '', ...getPortrait(user) });
    });
  }

  readonly onPressLink = (): void => {
    const { link } = this.viewData.automated_info;
    // No customer needs the maker's site: where it cannot be opened, nothing is shown.
    if (link) this.coordinatorService.openLink(link).catch(reportError);
  };

  readonly onPressLogo = (): void => {
    const now = Date.now();
    if (now - this.lastPress < DOUBLE_PRESS) this.navigateToBuildInformation();
    this.lastPress = now;
  };

  readonly navigateToBuildInformation = (): void => {
    this.coordinatorService.navigateToBuildInformation().catch(this.host.onError);
  };

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });
}
