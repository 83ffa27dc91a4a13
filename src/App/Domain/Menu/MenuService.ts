import {
  IAppConfigurationRepositoryType,
  IMenuRepositoryType,
  type IAppConfigurationRepository,
  type IMenuRepository,
  type MenuOption,
} from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IGetTemplateUseCaseType, type IGetTemplateUseCase } from '../Templates/types';
import { ICoordinatorType, type ICoordinator } from '../types';
import type { IMenuService } from './types';

@injectable({
  dependencies: [ICoordinatorType, IMenuRepositoryType, IGetTemplateUseCaseType, IAppConfigurationRepositoryType],
})
export class MenuService implements IMenuService {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly menuRepository: IMenuRepository,
    private readonly getTemplate: IGetTemplateUseCase,
    private readonly repository: IAppConfigurationRepository,
  ) {}

  async preloadApp(): Promise<void> {
    // The first page need not wait for the pictures of the menus. Where customers must sign in, something else comes
    // first.
    const menus = this.menuRepository.getMenuOptionsSync().when((options) => options.length > 0);
    const page = menus.then(async (options) => {
      if (!this.repository.getIsLoginRequired().value) await this.preloadPage(options);
    });
    const { value } = await this.menuRepository.getMenuOptions();
    if (value.length > 0) await page;
    else menus.cancel();
  }

  async navigateToApp(): Promise<string> {
    await this.preloadPage((await this.menuRepository.getMenuOptions()).value);
    return this.coordinator.navigateToApp();
  }

  getLoadedOptions(): MenuOption[] {
    return this.menuRepository.checkLoadedOptions(this.menuRepository.getMenuOptionsSync().value);
  }

  async reloadMenuOptions(
    reload?: boolean,
    // What loads from now on is new: after a sign-in the open pages have asked for theirs already.
    loaded: readonly MenuOption[] = this.getLoadedOptions(),
  ): Promise<Observable<MenuOption[]>> {
    const { menuRepository } = this;
    const resources = new Set(loaded.map(({ resource_name }) => resource_name));
    const options = await menuRepository.getMenuOptions(reload);
    if (reload) await menuRepository.reloadLinkedOptions();
    await menuRepository.getMultipleContents(options.value.filter(({ resource_name }) => resources.has(resource_name)));
    return options;
  }

  /**
   * Loads the first page, so that it is complete when it comes into sight. If this fails the page itself loads again,
   * and tells.
   */
  private async preloadPage([first]: readonly MenuOption[]): Promise<void> {
    if (first) await this.getTemplate.preload(first.id).catch(() => undefined);
  }
}
