import { AuthRoutes, IAuthCoordinatorType, type IAuthCoordinator } from '#/Auth/types';
import { BookRoutes } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import { getNavigationChanges } from '#/Core/Frame/Navigation/navigationContainer';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { BaseCoordinator } from '#/Core/Presentation/Navigation/BaseCoordinator';
import { closeScreen, isInSight } from '#/Core/Presentation/Navigation/navigators';
import { setPageIcon } from '#/Platform/Display/pageStyle';
import { hideSplash } from '#/Platform/Display/splash';
import type { Id } from '../Data/types';
import type { ICoordinator } from '../Domain/types';
import { AppRoutes } from './AppRoutes';
import { lateScreens } from './lateScreens';

/** In milliseconds: the sign screen comes in behind the splash screen. */
const SIGN_SCREEN_DELAY = 1000;

/** What new customers see before the menus, and what a link would take away from them. */
const firstSteps = [AppRoutes.Intro, CoreRoutes.notificationsPermissions];

/** The pages that links may open, by the names that these have for them. */
const publicPages = new Map<string | null, string>([
  ['privacy-policy', AppRoutes.PrivacyPolicy],
  ['terms-and-conditions', AppRoutes.LicenseAgreement],
]);

@injectable({ dependencies: [IAuthCoordinatorType] })
export class Coordinator extends BaseCoordinator implements ICoordinator {
  private isSplashHidden = false;

  constructor(private readonly authCoordinator: IAuthCoordinator) {
    super();
  }

  navigateToApp(): Promise<string> {
    return this.reset(1, AppRoutes.App);
  }

  showIntro(reset?: boolean): Promise<string> {
    return this.navigateTo(AppRoutes.Intro, reset);
  }

  hideIntro(): string {
    return this.dismiss();
  }

  navigateTo(route: string, reset?: boolean): Promise<string> {
    return this.navigate(route, undefined, reset);
  }

  navigateToMenuOption(route: string, id: Id, reset?: boolean): Promise<string> {
    return this.navigate(route, { id }, reset);
  }

  navigateToHiddenMenuOption(id: Id, reset?: boolean): Promise<string> {
    return this.navigate(AppRoutes.Menu, { id }, reset);
  }

  navigateToMore(): Promise<string> {
    return this.navigate(AppRoutes.More);
  }

  navigateToRegions(): Promise<string> {
    return this.navigate(AppRoutes.Regions);
  }

  navigateToLanguages(): Promise<string> {
    return this.navigate(AppRoutes.Languages);
  }

  navigateToBuildInformation(): Promise<string> {
    return this.navigate(AppRoutes.BuildInformation);
  }

  navigateToLicenseAgreement(): Promise<string> {
    return this.navigate(this.getIsCurrentScreenModal() ? AppRoutes.LicenseAgreementModal : AppRoutes.LicenseAgreement);
  }

  navigateToPrivacyPolicy(): Promise<string> {
    return this.navigate(this.getIsCurrentScreenModal() ? AppRoutes.PrivacyPolicyModal : AppRoutes.PrivacyPolicy);
  }

  showRate(id: Id): Promise<string> {
    return this.navigate(AppRoutes.Rate, { id });
  }

  navigateToClassEventDetails(id: Id): Promise<string> {
    return this.navigate(AppRoutes.ClassEventDetails, { id });
  }

  loadScreens(): Promise<void> {
    return lateScreens.load();
  }

  canNavigateToPublicPage(url: string): boolean {
    // Addresses below "app" lead into the application itself.
    if (/\/app[/?]/.test(url)) return false;
    return findPublicPage(url) !== undefined;
  }

  async navigateToPublicPage(url: string): Promise<string> {
    const route = findPublicPage(url);
    if (!route) throw new Error(`Unable to navigate to ${url}!`);
    return this.navigate(route);
  }

  async navigateToAuth(required: boolean): Promise<string> {
    const route = await this.authCoordinator.navigateToWelcome(required);
    if (!this.isSplashHidden) {
      await waitTimeout(SIGN_SCREEN_DELAY);
      await this.hideNativeSplashscreen();
    }
    return route;
  }

  appendFavicon(address: string | undefined): void {
    if (address) setPageIcon(address);
  }

  getIsCurrentScreenModal(): boolean {
    return this.isModalCurrentRoute();
  }

  getIsShowedMenuOption(route: string): boolean {
    return this.getCurrentRoute() === route;
  }

  getIsShowedApp(): boolean {
    return this.getIsShowedRoute(AppRoutes.App);
  }

  getIsAppInSight(): boolean {
    return isInSight(AppRoutes.App);
  }

  getIsBookingShown(): boolean {
    return this.getCurrentRoute() === BookRoutes.BookingProcess;
  }

  closeBooking(): void {
    // The membership that a booking offers lies over it.
    for (const route of [BookRoutes.Membership, BookRoutes.BookingProcess]) closeScreen(({ name }) => name === route);
  }

  async whenAppIsShowed(): Promise<void> {
    if (!this.getIsShowedRoute(AppRoutes.App)) {
      await getNavigationChanges().when(() => this.getIsShowedRoute(AppRoutes.App));
    }
  }

  async hideNativeSplashscreen(): Promise<string> {
    if (!this.isSplashHidden) await hideSplash();
    this.isSplashHidden = true;
    return this.getCurrentRoute();
  }

  async waitToHideSplash(): Promise<void> {
    while (this.getCurrentRoute() === AuthRoutes.Splash) await waitTimeout(50);
  }

  async whenIntroduced(): Promise<void> {
    if (this.getIsIntroducing()) await getNavigationChanges().when(() => !this.getIsIntroducing());
  }

  /** The question may also be asked over the menus, which are open then. */
  private getIsIntroducing(): boolean {
    return !this.getIsShowedApp() && firstSteps.some((route) => this.getIsShowedRoute(route));
  }
}

/** A text without "?" counts as a query. */
function findPublicPage(url: string): string | undefined {
  const query = url.split('?').at(-1);
  return publicPages.get(new URLSearchParams(query).get('qv_screen'));
}
