import { injectable } from '#/Core/Frame/Container/injectable';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import { ILocalizationRepositoryType, type ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import {
  IPushNotificationsRepositoryType,
  type IPushNotificationsRepository,
  type IPushNotificationsService,
  type PushNotification,
} from '#/Core/Frame/Contracts/pushNotifications';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import {
  IUserApplicationRepositoryType,
  type IUserApplicationRepository,
} from '#/Core/Frame/Contracts/userApplication';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { ask } from '#/Core/Frame/Helpers/questions';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { whenAppIsActive } from '#/Core/Frame/Timing/whenAppIsActive';
import { links } from '#/Platform/Links/links';
import { Turns } from '../Storage/Turns';
import { isForCard } from './notificationRecords';

/** The application still counts as active while the system opens its settings. No customer is back sooner than this. */
const SETTINGS_DELAY = 1000;

/** Switches push notifications on and off for the signed-in user, and has those opened that the user taps. */
@injectable({
  type: 'singleton',
  dependencies: [
    IAuthRepositoryType,
    IPushNotificationsRepositoryType,
    IDebugRepositoryType,
    ICoordinatorServiceType,
    IUserApplicationRepositoryType,
    ILocalizationRepositoryType,
  ],
})
export class PushNotificationsService implements IPushNotificationsService {
  private readonly isEnabled = new Observable(false);
  /** Starts, stops and the token that comes later: the server must hear of them in this order. */
  private readonly turns = new Turns();
  private listed = 0;
  private isTokenAwaited = false;

  constructor(
    private readonly auth: IAuthRepository,
    private readonly pushNotifications: IPushNotificationsRepository,
    private readonly debug: IDebugRepository,
    private readonly coordinator: ICoordinatorService,
    private readonly userApplication: IUserApplicationRepository,
    private readonly localization: ILocalizationRepository,
  ) {
    void pushNotifications.getPushNotifications().then((list) => list.observe(this, (all) => this.onListChange(all)));
  }

  async allowPushNotifications(): Promise<void> {
    const isAllowed =
      (await this.pushNotifications.getHasPermissions()) ||
      (await this.pushNotifications.requestPermissions()) ||
      (await this.askForSettings());
    if (!isAllowed) throw new Error('No notifications permissions!');
    const { value } = await this.startPushNotifications();
    await this.coordinator.hideNotificationsPermissions(value);
  }

  async denyPushNotifications(): Promise<void> {
    await this.coordinator.hideNotificationsPermissions(false);
  }

  disabledPushNotifications(): Promise<void> {
    return this.pushNotifications.disablePushNotifications();
  }

  startPushNotifications(): Promise<Observable<boolean>> {
    return this.inTurn(() => this.start());
  }

  stopPushNotifications(): Promise<Observable<boolean>> {
    return this.inTurn(async () => {
      if (this.auth.getSID().value) await this.userApplication.updatePushToken('');
      return this.isEnabled.next(false);
    });
  }

  endWithSession(): void {
    if (!this.auth.getSID().value) return;
    // Sent at once and not in its turn: by then the session would be gone. What is asked for later does wait for it.
    const told = this.userApplication.updatePushToken('').catch(this.report);
    void this.inTurn(() => told);
    this.isEnabled.next(false);
  }

  reloadNotifications(): Promise<Observable<PushNotification[]>> {
    this.pushNotifications.getLastPushNotification().catch(this.report);
    return this.pushNotifications.getPushNotifications();
  }

  getHasNotificationPermissions(): Promise<boolean> {
    return this.pushNotifications.getHasPermissions();
  }

  private async start(): Promise<Observable<boolean>> {
    const isSignedIn = Boolean(this.auth.getSID().value);
    if (!this.pushNotifications.getIsSupportedPushNotifications()) {
      this.report({ message: 'Push notifications are supported only on mobile apps on physical devices!' });
      if (isSignedIn) await this.userApplication.updateUserApplication();
      return this.isEnabled;
    }
    if (!isSignedIn) return this.isEnabled;
    if (!(await this.pushNotifications.getHasPermissions())) throw new Error('No push notifications permission!');
    void this.pushNotifications.setupChannels();
    void this.sendToken();
    return this.isEnabled.next(true);
  }

  /** The device may take any time to get its token: by then push may be off again, or the user signed out. */
  private async sendToken(): Promise<void> {
    // A token that is awaited already serves this start as well.
    if (this.isTokenAwaited) return;
    this.isTokenAwaited = true;
    try {
      const token = await this.pushNotifications.createPushToken().finally(() => (this.isTokenAwaited = false));
      await this.inTurn(async () => {
        if (!this.isEnabled.value) return;
        if (this.auth.getSID().value) await this.userApplication.updatePushToken(token);
        else this.isEnabled.next(false);
      });
    } catch (error) {
      this.report(error);
    }
  }

  /** The system does not ask a customer again who has refused once: only its settings help. */
  private async askForSettings(): Promise<boolean> {
    const { value: texts } = this.localization.getComponentLocalization(
      CoreConfig.moduleName,
      'notifications_permission',
    );
    const wantsSettings = await ask(
      [
        { type: 'tertiary', text: texts.cancel || 'Cancel', action: 'cancel', answer: false },
        { type: 'primary', text: texts.settings || 'Settings', action: 'settings', answer: true },
      ],
      (interactions) =>
        this.coordinator.showPopUp({
          title: texts.settings_title || 'Notifications',
          description:
            texts.settings_description ||
            'Notifications permissions are missing! Please go to settings and enable them!',
          interactions,
        }),
      () => this.coordinator.hidePopUp(),
    );
    if (!wantsSettings) return false;
    await links.openSettings();
    await waitTimeout(SETTINGS_DELAY);
    await whenAppIsActive();
    return this.pushNotifications.requestPermissions();
  }

  private onListChange(notifications: PushNotification[]): void {
    const isNew = notifications.length > this.listed;
    this.listed = notifications.length;
    // There is one card: when it closes, the one that it had replaced comes back. A link has been followed for good.
    const next = isNew ? notifications.at(-1) : notifications.filter(isForCard).at(-1);
    if (next) void this.open(next.id);
  }

  /** Waits until push notifications are started, however long that takes. */
  private async open(id: string | number): Promise<void> {
    try {
      const hasToWait = !this.isEnabled.value;
      await this.isEnabled.when(Boolean);
      // The customer for whom it was may have signed out meanwhile.
      if (hasToWait && !(await this.isHeld(id))) return;
      await this.coordinator.navigateToPushNotification(id);
    } catch (error) {
      this.report(error);
      // The customer has tapped it and waits for what it is about.
      this.coordinator.showError({ description: (error as Error).message }).catch(this.report);
    }
  }

  private async isHeld(id: string | number): Promise<boolean> {
    const { value: held } = await this.pushNotifications.getPushNotifications();
    return held.some((notification) => isSameId(notification.id, id));
  }

  private readonly report = (data: unknown): void => {
    this.debug.send({ type: 'push_notifications_error', data });
  };

  private inTurn<Result>(task: () => Promise<Result>): Promise<Result> {
    return this.turns.take('', task);
  }
}
