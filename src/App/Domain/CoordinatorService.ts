import { IGetIsRequireDismissUseCaseType, type IGetIsRequireDismissUseCase } from '../../Auth/types';
import { injectable } from '../../Core/Frame/Container/injectable';
import { reportError } from '../../Core/Frame/Helpers/reportError';
import type { Observable } from '../../Core/Frame/Observables/Observable';
import { links } from '../../Platform/links';
import {
  IAppConfigurationRepositoryType,
  IMenuRepositoryType,
  type IAppConfigurationRepository,
  type Id,
  type IMenuRepository,
  type MenuOption,
} from '../Data/types';
import {
  IAppEventsServiceType,
  ICoordinatorType,
  IGetTemplateUseCaseType,
  type IAppEventsService,
  type ICoordinator,
  type ICoordinatorService,
  type IGetTemplateUseCase,
} from './types';

/** What menu options and links may name besides pages of sections. These screens come with their modules. */
const missingScreens = new Set<string | undefined>([
  'credits',
  'invite_and_earn',
  'regions',
  'build_information',
  'terms_and_conditions',
  'privacy_policy',
  'downloads',
  'account_details',
  'book',
  'membership',
  'login',
  'logout',
]);

/** The same for links to one element, such as a film. */
const missingDetails = new Set(['event', 'media', 'collection', 'book']);

const NOT_FOUND = -1;

@injectable({
  type: 'singleton',
  dependencies: [
    ICoordinatorType,
    IMenuRepositoryType,
    IGetTemplateUseCaseType,
    IAppEventsServiceType,
    IGetIsRequireDismissUseCaseType,
    IAppConfigurationRepositoryType,
  ],
})
export class CoordinatorService implements ICoordinatorService {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly menuRepository: IMenuRepository,
    private readonly getTemplate: IGetTemplateUseCase,
    private readonly eventsService: IAppEventsService,
    private readonly getIsRequireLogin: IGetIsRequireDismissUseCase,
    private readonly repository: IAppConfigurationRepository,
  ) {}

  async init(): Promise<Observable<MenuOption[]>> {
    if (this.getIsRequireLogin.execute().value) await this.coordinator.navigateToAuth(true);
    else await this.navigateToApp();
    await this.coordinator.hideNativeSplashscreen();
    return this.getMenuOptionsSync();
  }

  initOffline(): Promise<Observable<MenuOption[]>> {
    return this.init();
  }

  hasCachedMenus(): boolean {
    return this.menuRepository.getCachedMenuOptions().value.length > 0;
  }

  getMenuOptions(reload?: boolean): Promise<Observable<MenuOption[]>> {
    return this.menuRepository.getMenuOptions(reload);
  }

  getMenuOptionsSync(): Observable<MenuOption[]> {
    return this.menuRepository.getMenuOptionsSync();
  }

  getSecondaryMenuOptions(): Promise<Observable<MenuOption[]>> {
    return this.menuRepository.getSecondaryMenuOptions();
  }

  async reloadMenuOptions(reload?: boolean): Promise<Observable<MenuOption[]>> {
    const options = await this.getMenuOptions(reload);
    await this.menuRepository.getMultipleContents(this.menuRepository.checkLoadedOptions(options.value));
    return options;
  }

  async navigateToApp(): Promise<string> {
    const [first] = (await this.getMenuOptions()).value;
    // So that it is complete when it comes into sight. If this fails the page itself loads again, and tells.
    if (first) await this.getTemplate.preload(first.id).catch(() => undefined);
    return this.coordinator.navigateToApp();
  }

  async navigateToMenuOption(id: Id, reset?: boolean): Promise<string> {
    const option = await this.menuRepository.getMenuOption(id);
    this.eventsService.sendOpenMenuEvent(option).catch(reportError);
    if (missingScreens.has(option.type)) throw notAvailableYet(option.title ?? option.screen_name);

    const state = await this.getTemplate.execute(option.screen_name, id).when((current) => current?.loading === false);
    if (state?.error) throw state.error as Error;
    return option.position === 'hidden'
      ? this.coordinator.navigateToHiddenMenuOption(option.id, reset)
      : this.coordinator.navigateToMenuOption(option.screen_name, option.id, reset);
  }

  async navigateToDeepLink(link: string): Promise<string> {
    try {
      const params = new URLSearchParams(link);
      return await this.navigateToDeepLinkParams(params.get('screen') ?? '', params.get('element_id'));
    } catch (error) {
      if ((error as { code?: number }).code !== NOT_FOUND || !/^https?:\/\//.test(link)) throw error;
      return this.openLink(link);
    }
  }

  navigateToMore(): Promise<string> {
    return this.coordinator.navigateToMore();
  }

  navigateToRegions(): Promise<string> {
    return this.coordinator.navigateToRegions();
  }

  navigateToLanguages(): Promise<string> {
    return this.coordinator.navigateToLanguages();
  }

  navigateToBuildInformation(): Promise<string> {
    return this.coordinator.navigateToBuildInformation();
  }

  async navigateToLicenseAgreement(): Promise<string> {
    await this.repository.getLicenseAgreement();
    return this.coordinator.navigateToLicenseAgreement();
  }

  async navigateToPrivacyPolicy(): Promise<string> {
    await this.repository.getPrivacyPolicy();
    return this.coordinator.navigateToPrivacyPolicy();
  }

  showRate(id: Id): Promise<string> {
    return this.coordinator.showRate(id);
  }

  async openLink(address: string): Promise<string> {
    if (!(await links.canOpen(address))) throw new Error("Link can't be opened!");
    await links.open(address);
    return this.coordinator.getCurrentRoute();
  }

  dismiss(): string {
    return this.coordinator.dismiss();
  }

  private async navigateToDeepLinkParams(screen: string, elementId: string | null): Promise<string> {
    const missing = elementId ? missingDetails : missingScreens;
    if (missing.has(screen)) throw notAvailableYet(screen);
    if (elementId) return this.navigateToMenuOption(elementId);

    const options = (await this.getMenuOptions()).value;
    const option = options.find(({ screen_name }) => screen_name === screen);
    if (!option) throw Object.assign(new Error(`Screen ${screen} is not found!`), { code: NOT_FOUND });
    return this.navigateToMenuOption(option.id);
  }
}

const notAvailableYet = (name: string) => new Error(`${name} is not available yet`);
