import { IMenuRepositoryType, type Id, type IMenuRepository, type MenuOption } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { openAddress } from '#/Core/Frame/Helpers/openAddress';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { enterApplication } from '#/Core/Frame/Navigation/navigationContainer';
import { whileWanted } from '#/Core/Frame/Navigation/whileWanted';
import type { IncomingAddress } from '../Start/types';
import { IGetTemplateUseCaseType, type IGetTemplateUseCase } from '../Templates/types';
import { IAppEventsServiceType, ICoordinatorType, type IAppEventsService, type ICoordinator } from '../types';
import { readDeepLink, type DeepLinkParams } from './readDeepLink';
import { ScreenNotFoundError } from './ScreenNotFoundError';
import { IDestinationsType, type IDestinations, type ILinkService } from './types';

@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    IMenuRepositoryType,
    IGetTemplateUseCaseType,
    IAppEventsServiceType,
    IDestinationsType,
  ],
})
export class LinkService implements ILinkService {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly menuRepository: IMenuRepository,
    private readonly getTemplate: IGetTemplateUseCase,
    private readonly eventsService: IAppEventsService,
    private readonly destinations: IDestinations,
  ) {}

  async openDeepLink(link: string): Promise<string> {
    try {
      return await this.openDeepLinkParams(readDeepLink(link));
    } catch (error) {
      if (!(error instanceof ScreenNotFoundError) || !/^https?:\/\//.test(link)) throw error;
      return this.openOutside(link);
    }
  }

  openDeepLinkParams({ screen, element_id: id }: DeepLinkParams): Promise<string> {
    return id ? this.openElement(screen, id) : this.openScreen(screen);
  }

  async openScreen(name: string, option?: MenuOption): Promise<string> {
    const { open } = this.destinations.find(name);
    if (open) return open(option);

    const pages = (await this.menuRepository.getMenuOptions()).value;
    const page = pages.find(({ screen_name }) => screen_name === name);
    if (!page) throw new ScreenNotFoundError(name);
    return this.openMenuOption(page.id);
  }

  async openElement(name: string, id: Id): Promise<string> {
    // What needs no loading takes its turn as well: a page that was pressed before, and still loads, would put the player
    // away.
    const { loadElement = async () => true, openElement } = this.destinations.find(name);
    if (!openElement) return this.openMenuOption(id);
    const isWanted = await whileWanted(this.coordinator, loadElement(id));
    return isWanted ? openElement(id) : this.coordinator.getCurrentRoute();
  }

  async openNamed({ screen, elementId }: Pick<IncomingAddress, 'screen' | 'elementId'>): Promise<string> {
    if (!screen) return this.coordinator.getCurrentRoute();
    enterApplication();
    const { open, openElement } = this.destinations.find(screen);
    return elementId && (openElement || !open) ? this.openElement(screen, elementId) : this.openScreen(screen);
  }

  async openMenuOption(id: Id, reset?: boolean): Promise<string> {
    const option = await whileWanted(this.coordinator, this.loadMenuOption(id));
    if (!option) return this.coordinator.getCurrentRoute();

    const { open } = this.destinations.find(option.type);
    if (open) return open(option);
    return option.position === 'hidden'
      ? this.coordinator.navigateToHiddenMenuOption(option.id, reset)
      : this.coordinator.navigateToMenuOption(option.screen_name, option.id, reset);
  }

  async openOutside(address: string): Promise<string> {
    await openAddress(address, "Link can't be opened!");
    return this.coordinator.getCurrentRoute();
  }

  /** Loads the entry together with its page: one whose page can't be loaded stays closed. */
  private async loadMenuOption(id: Id): Promise<MenuOption> {
    const option = await this.menuRepository.getMenuOption(id);
    this.eventsService.sendOpenMenuEvent(option).catch(reportError);
    if (!this.destinations.find(option.type).open) await this.getTemplate.preload(option.id);
    return option;
  }
}
