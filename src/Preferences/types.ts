import type { Token } from '#/Core/Frame/Container/types';

// What other modules may ask of the preferences.

/** Saves whether the business may send notifications, and resolves with what was saved. */
interface SavePushPreference {
  execute(): Promise<boolean>;
}

export type IEnablePushNotificationsUseCase = SavePushPreference;

export const IEnablePushNotificationsUseCaseType: Token<IEnablePushNotificationsUseCase> = {
  description: 'IEnablePushNotificationsUseCase',
};

export type IDisablePushNotificationsUseCase = SavePushPreference;

export const IDisablePushNotificationsUseCaseType: Token<IDisablePushNotificationsUseCase> = {
  description: 'IDisablePushNotificationsUseCase',
};
