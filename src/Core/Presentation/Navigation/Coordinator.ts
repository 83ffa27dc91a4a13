import { injectable } from '#/Core/Frame/Container/injectable';
import type { Typeface } from '#/Core/Frame/Contracts/application';
import type { ICoordinator, PopUpParams, ShareRequest, Toast } from '#/Core/Frame/Contracts/navigation';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import { enteredContainer } from '#/Core/Frame/Navigation/navigationContainer';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { endWith, type Handle } from '#/Core/Frame/Observables/ownership';
import { getPageColors } from '#/Core/Frame/Theme/colors';
import { setColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { createFont, getFontKey, getFontWeight } from '#/Core/Frame/Theme/fontKeys';
import { raiseStyleVersion } from '#/Core/Frame/Theme/styleInputs';
import type { ColorScheme, ColorSchemeChange } from '#/Core/Frame/Theme/types';
import { randomUUID } from '#/Platform/Device/uuid';
import { showAlert } from '#/Platform/Display/alert';
import { loadFonts } from '#/Platform/Display/fonts';
import { setPageStyle } from '#/Platform/Display/pageStyle';
import { BaseCoordinator } from './BaseCoordinator';
import { loading } from './loading';
import { closeScreen } from './navigators';
import { toAlertButton } from './PopUps/toAlertButton';
import { ICustomNavigatorType, type ICustomNavigator } from './types';

/** The oldest toast leaves each time that this many milliseconds have passed. */
const TOAST_INTERVAL = 3000;

/**
 * Knows the core's own screens, and shows what lies above all screens. Modules reach it through the coordinator
 * service.
 */
@injectable({ dependencies: [ICustomNavigatorType] })
export class Coordinator extends BaseCoordinator implements ICoordinator {
  private toasts: readonly Toast[] = [];
  private toastsInterval: Handle | undefined;

  constructor(private readonly customNavigator: ICustomNavigator) {
    super();
  }

  getIsShowedNotificationsPermissions(): boolean {
    return this.getCurrentRoute() === CoreRoutes.notificationsPermissions;
  }

  /** The settings variant that a link asks for. A text without "?" counts as a query. */
  getBehaviorFromURL(url?: string | null): string | null {
    const query = url?.split('?').at(-1);
    return new URLSearchParams(query).get('qv_payload[behavior]') || null;
  }

  setColorScheme(scheme: ColorSchemeChange): Observable<ColorScheme> {
    const colors = setColorScheme(scheme);
    setPageStyle(getPageColors(colors.value));
    return colors;
  }

  dismissAppUpdate(): string {
    return this.dismiss();
  }

  navigateToAppUpdate(): Promise<string> {
    return this.navigate(CoreRoutes.appUpdate);
  }

  getFontWeight(style: string): number {
    return getFontWeight(style);
  }

  async attachFonts(typefaces: Typeface[], icons?: string | number): Promise<void> {
    const fonts = { icons: icons ?? require('#/Core/Assets/Icons/icons.ttf') };
    await loadFonts(Object.assign(fonts, ...typefaces.map(createFont)));
    raiseStyleVersion();
  }

  getFontKey(family: string, style: string): string {
    return getFontKey(family, style);
  }

  createFont(typeface: Typeface): Record<string, string | number> {
    return createFont(typeface);
  }

  showShareOptions(request: ShareRequest): Promise<string> {
    return this.navigate(CoreRoutes.share, request);
  }

  showNotificationsPermissions(asRoot?: boolean): Promise<string> {
    return this.navigate(CoreRoutes.notificationsPermissions, undefined, asRoot);
  }

  hideNotificationsPermissions(): string {
    return this.dismiss();
  }

  navigateToPushNotification(id: string | number): Promise<string> {
    return this.navigate(CoreRoutes.pushNotification, { id });
  }

  /** Completes the given record with an `id`, a `type` and its `container`. */
  showToast(toast: Toast): Promise<string> {
    toast.id ||= randomUUID();
    toast.type ||= 'success';
    toast.container ??= enteredContainer();
    this.toasts = [...this.toasts, toast];
    this.toastsInterval ??= this.startToastsInterval();
    return this.customNavigator.show(CoreRoutes.toast, this.toasts);
  }

  showError(popUp: PopUpParams): Promise<string> {
    return this.showPopUp(popUp);
  }

  hideError(): string {
    return this.dismissRoute(CoreRoutes.error);
  }

  /** The system's alert: no route, and an answer closes it. */
  async showPopUp({ title, description, interactions = [] }: PopUpParams): Promise<string> {
    showAlert({ title, message: description, buttons: interactions.map(toAlertButton) });
    return this.getCurrentRoute();
  }

  hidePopUp(): string {
    return this.dismissRoute(CoreRoutes.popUp);
  }

  /** Everything is covered until each call has had its `hideLoading`. */
  async showLoading(): Promise<string> {
    loading.next(loading.value + 1);
    return CoreRoutes.loading;
  }

  hideLoading(): string {
    if (loading.value) loading.next(loading.value - 1);
    return this.getCurrentRoute();
  }

  dismissRoute(route: string): string {
    closeScreen(({ name }) => name === route);
    return this.getCurrentRoute();
  }

  private startToastsInterval(): Handle {
    const timer = setInterval(() => {
      this.toasts = this.toasts.slice(1);
      void this.customNavigator.show(CoreRoutes.toast, this.toasts);
      if (this.toasts.length) return;
      void this.customNavigator.hide(CoreRoutes.toast);
      this.toastsInterval?.unsubscribe();
      this.toastsInterval = undefined;
    }, TOAST_INTERVAL);
    // The timer belongs to the navigator and not to the coordinator: a toast outlives the screen whose use case has
    // shown it.
    return endWith(this.customNavigator, () => clearInterval(timer));
  }
}
