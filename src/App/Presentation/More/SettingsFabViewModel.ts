import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Account/types';
import { ICoordinatorType, type ICoordinator } from '#/App/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { endWith, type Handle } from '#/Core/Frame/Observables/ownership';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { followUser, getPortrait } from './portrait';
import type { ISettingsFabViewModel, SettingsFabViewData } from './types';

@injectable({ dependencies: [IGetUserUseCaseType, ICoordinatorType] })
export class SettingsFabViewModel extends ViewModel<SettingsFabViewData> implements ISettingsFabViewModel {
  private watch?: Handle;

  constructor(
    getUser: IGetUserUseCase,
    private readonly coordinator: ICoordinator,
  ) {
    super({ ...getPortrait(null), isOpen: false });
    followUser(this, getUser, (user) => this.updateViewData(getPortrait(user)));
  }

  readonly open = (): void => {
    if (this.viewData.isOpen) return;
    // What opens, by a notification for instance, would lie below the pop-over.
    const stop = this.coordinator.onLeave(() => this.hide());
    this.watch = endWith(this, stop);
    this.updateViewData({ isOpen: true });
  };

  readonly close = async (): Promise<void> => {
    await waitTimeout(100);
    this.hide();
  };

  readonly hide = (): void => {
    this.watch?.unsubscribe();
    this.updateViewData({ isOpen: false });
  };
}
