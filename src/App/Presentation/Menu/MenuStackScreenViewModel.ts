import type { MenuOption } from '#/App/Data/types';
import {
  ICoordinatorServiceType,
  ICoordinatorType,
  type ICoordinator,
  type ICoordinatorService,
} from '#/App/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { loadAhead } from '../loadAhead';
import { MenuScreens } from '../MenuScreens';
import { createHost, whileOpening } from '../whileOpening';
import type { IMenuStackScreenViewModel, MenuStackViewData } from './types';

/** In milliseconds, before and after a page opens: nothing else moves while the cover comes and goes. */
const PAUSE = 100;

@injectable({ dependencies: [ICoordinatorServiceType, ICoordinatorType] })
export class MenuStackScreenViewModel extends ViewModel<MenuStackViewData> implements IMenuStackScreenViewModel {
  readonly host = createHost(this);

  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly coordinator: ICoordinator,
  ) {
    super({ loading: false, error: '', options: [], screens: [] });
    coordinatorService.getMenuOptionsSync().observe(this, (options) => this.show(options));
    void loadAhead();
  }

  readonly navigateTo = (option: MenuOption): Promise<void> =>
    this.open(async () => {
      await waitTimeout(PAUSE);
      await this.coordinatorService.navigateToMenuOption(option.id);
      await waitTimeout(PAUSE);
    });

  readonly navigateToApp = (): Promise<void> => this.open(() => this.coordinatorService.navigateToApp());

  readonly onMore = (): void => {
    this.coordinatorService.navigateToMore().catch(this.host.onError);
  };

  readonly onDismissError = (): void => this.updateViewData({ error: '' });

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

  private open(task: () => Promise<unknown>): Promise<void> {
    return whileOpening(this.coordinator, this.host, task);
  }
}
