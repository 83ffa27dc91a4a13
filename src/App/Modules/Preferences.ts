import {
  IDisablePushNotificationsUseCaseType,
  IEnablePushNotificationsUseCaseType,
  PreferencesConfig,
  PreferencesModuleComponentFactory,
} from '#/Preferences';
import type { FeatureModule } from './types';

export const Preferences: FeatureModule = {
  config: PreferencesConfig,
  contracts: [IEnablePushNotificationsUseCaseType, IDisablePushNotificationsUseCaseType],
  // Without options: they would take the place of the account's, whose name the preferences share.
  create: () => PreferencesModuleComponentFactory.create(),
};
