import type { PickOptions, PickedAsset } from '#/Platform/Files/types';
import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';
import type { ColorScheme, ColorSchemeChange } from '../Theme/types';
import type { Typeface } from './application';
import type { ShareOption } from './configuration';

/** Whole, functions included: the screen reads them from the route registry. */
export type RouteParams = Record<string, any>;

export interface CurrentRouteParams {
  /** The empty name when there is none. */
  route: string;
  params: RouteParams;
  /** The route with its params as a URL query, for analytics and resource events. */
  path: string;
}

/** One button of a pop-up, a card or a toast. */
export interface Interaction {
  type?: string;
  text?: string;
  action?: string;
  onPress?(): unknown;
  [field: string]: unknown;
}

export interface PopUpParams {
  title?: string;
  description?: string;
  interactions?: Interaction[];
}

export interface Toast {
  id?: string;
  type?: 'success' | 'warning' | 'error';
  text: string;
  /** A glyph of the icon font. */
  icon?: string;
  image?: string;
  interactions?: Interaction[];
  timestamp?: string;
  /** The outermost navigation container that it is drawn in. Without one it is where the customer is busy. */
  container?: object;
}

export interface ShareRequest {
  text?: string;
  title?: string;
  subject?: string;
}

export type ImportedAsset = Pick<PickedAsset, 'uri' | 'width' | 'height' | 'type' | 'duration'>;

export const ImportErrors = {
  noCameraPermissions: 'no_camera_permissions',
  noGalleryPermissions: 'no_gallery_permissions',
} as const;

/** What a picker that cannot be used rejects with. Its `message` is enumerable, so that a copy of it is whole. */
export interface ImportFailure extends Error {
  code: (typeof ImportErrors)[keyof typeof ImportErrors];
}

/** What every module's coordinator can do. */
export interface IBaseCoordinator {
  /** Resolves with the route. `asRoot` leaves its navigator with this one route. */
  navigate(route: string, params?: RouteParams, asRoot?: boolean): Promise<string>;
  reset(index: number, route: string, params?: RouteParams): Promise<string>;
  replace(route: string, params?: RouteParams): Promise<string>;
  /** One step back; the name of the route that is then focused. */
  dismiss(): string;
  /** Whether there is a step back. A module that stands alone has none on its first screen. */
  canGoBack(): boolean;
  getCurrentRoute(): string;
  getCurrentRouteParams(): CurrentRouteParams;
  getPrevRoute(): string;
  getIsShowedRoute(route: string): boolean;
  isModal(route: string): boolean;
  isModalCurrentRoute(): boolean;
  whenCoordinatorIsReady<T>(run: () => T | Promise<T>): Promise<T>;
  /** Answers with what removes the callback. */
  onRouteChange(callback: (current: CurrentRouteParams) => void): () => void;
  /** Called when the user comes to another screen than the present one, whichever way. Answers as above. */
  onLeave(callback: () => void): () => void;
  /** Which screens are open: taken by a flow that leads away from them. */
  getRootState(): object | undefined;
  /** Brings back what `getRootState` gave. */
  resetState(state: object | undefined): Promise<void>;
}

/** The core's coordinator: core screens, alerts, loading, toasts, and the fonts and colours of the start. */
export interface ICoordinator extends IBaseCoordinator {
  /** Closes the screen of the route, if there is one, and leaves those above it open. */
  dismissRoute(route: string): string;
  getIsShowedNotificationsPermissions(): boolean;
  getBehaviorFromURL(url?: string | null): string | null;
  setColorScheme(scheme: ColorSchemeChange): Observable<ColorScheme>;
  dismissAppUpdate(): string;
  navigateToAppUpdate(): Promise<string>;
  getFontWeight(style: string): number;
  /** Registers every style by its font key, and the icon font as "icons": the core's own when none is given. */
  attachFonts(typefaces: Typeface[], icons?: string | number): Promise<void>;
  getFontKey(family: string, style: string): string;
  createFont(typeface: Typeface): Record<string, string | number>;
  showShareOptions(request: ShareRequest): Promise<string>;
  showNotificationsPermissions(asRoot?: boolean): Promise<string>;
  hideNotificationsPermissions(): string;
  navigateToPushNotification(id: string | number): Promise<string>;
  showToast(toast: Toast): Promise<string>;
  showError(popUp: PopUpParams): Promise<string>;
  hideError(): string;
  showPopUp(popUp: PopUpParams): Promise<string>;
  hidePopUp(): string;
  showLoading(): Promise<string>;
  hideLoading(): string;
}

/** Other modules have a coordinator token of their own under this name. */
export const ICoordinatorType: Token<ICoordinator> = { description: 'ICoreCoordinator' };

/** The one way of every module to pop-ups, errors, loading, toasts, sharing, pickers and notifications. */
export interface ICoordinatorService {
  getIsShowedNotificationsPermissions(): boolean;
  getCurrentRouteParams(): CurrentRouteParams;
  dismissAppUpdate(): string;
  /** Watches for a newer application from now on. */
  init(): Promise<void>;
  navigateToAppUpdate(): Promise<string>;
  dismissShare(): void;
  resolveShareOption(option: ShareOption): Promise<ShareOption>;
  rejectShareOption(message: string): Promise<void>;
  /** Resolves with what the user chose; without an option when the screen was closed. */
  showShareOptions(request: ShareRequest): Promise<ShareOption | undefined>;
  /** What notifications are about opens once `whenOpen` has completed: before, there is nothing that it could lie on. */
  setOnNavigateToDeepLink(handler: (link: string) => unknown, whenOpen?: () => Promise<void>): void;
  navigateToDeepLink(link: string): Promise<string>;
  showNotificationsPermissions(onSuccess?: () => unknown, onDismiss?: () => unknown, asRoot?: boolean): Promise<string>;
  hideNotificationsPermissions(allowed: boolean): Promise<string>;
  resetNotificationsPermissionsHandlers(): void;
  navigateToPushNotification(id: string | number): Promise<string>;
  dismissPushNotifications(id: string | number): Promise<string>;
  showToast(toast: Toast): Promise<string>;
  launchCamera(options?: PickOptions): Promise<ImportedAsset[]>;
  launchGallery(options?: PickOptions): Promise<ImportedAsset[]>;
  showError(popUp: PopUpParams): Promise<string>;
  showPopUp(popUp: PopUpParams): Promise<string>;
  showLoading(): Promise<string>;
  hideError(): string;
  hidePopUp(): string;
  hideLoading(): string;
  dismiss(): string;
}

export const ICoordinatorServiceType: Token<ICoordinatorService> = { description: 'ICoreCoordinatorService' };
