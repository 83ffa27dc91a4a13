import { PreferencesConfig } from '#/Preferences/PreferencesConfig';
import { IDisablePushNotificationsUseCaseType, IEnablePushNotificationsUseCaseType } from '#/Preferences/types';
import type { FeatureModule } from './types';

/** Without a payload: it would take the place of the account's, whose name the preferences share. */
export const Preferences: FeatureModule = {
  config: PreferencesConfig,
  contracts: [IEnablePushNotificationsUseCaseType, IDisablePushNotificationsUseCaseType],
  standIn: { name: 'Notification preferences' },
};
