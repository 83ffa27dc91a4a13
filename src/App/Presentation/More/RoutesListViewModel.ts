import type { MenuOption } from '#/App/Data/types';
import {
  IGetLanguageOptionUseCaseType,
  IGetLoginOptionUseCaseType,
  type IGetLanguageOptionUseCase,
  type IGetLoginOptionUseCase,
} from '#/App/Domain/Options/types';
import {
  ICoordinatorServiceType,
  ICoordinatorType,
  type ICoordinator,
  type ICoordinatorService,
} from '#/App/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { whileOpening } from '../whileOpening';
import type { IRoutesListViewModel, RoutesListHost, RoutesListViewData } from './types';

@injectable({
  dependencies: [ICoordinatorServiceType, IGetLoginOptionUseCaseType, IGetLanguageOptionUseCaseType, ICoordinatorType],
})
export class RoutesListViewModel extends ViewModel<RoutesListViewData> implements IRoutesListViewModel {
  private isOpening = false;

  constructor(
    private readonly coordinatorService: ICoordinatorService,
    getLoginOption: IGetLoginOptionUseCase,
    getLanguageOption: IGetLanguageOptionUseCase,
    private readonly coordinator: ICoordinator,
  ) {
    super({ items: [], language_option: null });
    coordinatorService.getMenuOptionsSync().observe(this, (options) => {
      this.updateViewData({ items: options.filter(({ position }) => position === 'secondary') });
    });
    getLanguageOption.execute().observe(this, (language_option) => this.updateViewData({ language_option }));
    getLoginOption.execute().observe(this, (login_option) => this.updateViewData({ login_option }));
  }

  readonly onInit = async (host: RoutesListHost): Promise<void> => {
    // As a rule the menus are in memory: the host's cover would be no more than a flash.
    if (this.coordinatorService.getMenuOptionsSync().value.length) return;
    await whileOpening(this.coordinator, host, () => this.coordinatorService.getSecondaryMenuOptions());
  };

  readonly navigateToMenuOption = ({ id }: MenuOption, host: RoutesListHost): Promise<void> =>
    this.open(host, () => this.coordinatorService.navigateToMenuOption(id));

  readonly navigateToLanguageOption = (host: RoutesListHost): Promise<void> =>
    this.open(host, () => this.coordinatorService.navigateToLanguages());

  /** A pop-over lies above what its host covers: its rows can be pressed all the while. */
  private async open(host: RoutesListHost, navigate: () => Promise<unknown>): Promise<void> {
    if (this.isOpening) return;
    this.isOpening = true;
    const onLoadingEnd = () => {
      this.isOpening = false;
      host.onLoadingEnd?.();
    };
    await whileOpening(this.coordinator, { ...host, onLoadingEnd }, async () => {
      await navigate();
      host.onPress?.();
    });
  }
}
