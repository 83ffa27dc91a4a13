import { ViewModel } from '../../../Core/Frame/Binding/ViewModel';
import { injectable } from '../../../Core/Frame/Container/injectable';
import { waitTimeout } from '../../../Core/Frame/Helpers/waitTimeout';
import { whileLoading } from '../../../Core/Presentation/Navigation/Screens/whileLoading';
import type { MenuOption } from '../../Data/types';
import { MenuScreens } from '../MenuScreens';
import {
  ICoordinatorServiceType,
  ICoordinatorType,
  type ICoordinator,
  type ICoordinatorService,
} from '../../Domain/types';

import type { IMenuStackScreenViewModel, MenuStackViewData } from './types';

/** In milliseconds, before and after a page opens: nothing else moves while the cover comes and goes. */
const PAUSE = 100;

@injectable({ dependencies: [ICoordinatorServiceType, ICoordinatorType] })
export class MenuStackScreenViewModel extends ViewModel<MenuStackViewData> implements IMenuStackScreenViewModel {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly coordinator: ICoordinator,
  ) {
    super({ loading: false, error: '', options: [], screens: [] });
    coordinatorService.getMenuOptionsSync().observe(this, (options) => this.show(options));
  }

  navigateTo(option: MenuOption): Promise<void> {
    return this.open(async () => {
      await waitTimeout(PAUSE);
      await this.coordinatorService.navigateToMenuOption(option.id);
      await waitTimeout(PAUSE);
    });
  }

  navigateToApp(): Promise<void> {
    return this.open(() => this.coordinatorService.navigateToApp());
  }

  onDismissError(): void {
    this.updateViewData({ error: '' });
  }

  private show(all: readonly MenuOption[]): void {
    // Without the name of a route there is nothing that could open.
    const options = all.filter(({ screen_name }) => screen_name);
    const fixed = new Set(MenuScreens.map(({ name }) => name));
    this.updateViewData({
      options: options
        .filter(({ position }) => position === 'primary')
        .map((option) => ({ ...option, onPress: () => void this.navigateTo(option) })),
      screens: options.filter(({ screen_name }) => !fixed.has(screen_name)),
    });
  }

  /** Covers the page that the customer is on, but never what opens: that may take them as long as they like. */
  private async open(task: () => Promise<unknown>): Promise<void> {
    const { path } = this.coordinator.getCurrentRouteParams();
    const stop = this.coordinator.onRouteChange((current) => {
      if (current.path !== path && this.viewData.loading) this.updateViewData({ loading: false });
    });
    await whileLoading(this, task);
    stop();
  }
}
