export { PreferencesConfig } from './PreferencesConfig';
export { PreferencesCard, PreferencesModuleComponentFactory } from './PreferencesModuleComponentFactory';
export { PreferencesProviderFactory } from './PreferencesProviderFactory';
export { IDisablePushNotificationsUseCaseType, IEnablePushNotificationsUseCaseType } from './types';
