export { PreferencesConfig } from './PreferencesConfig';
export { PreferencesModuleComponentFactory } from './PreferencesModuleComponentFactory';
export { PreferencesProviderFactory } from './PreferencesProviderFactory';
export { PreferencesCard } from './Presentation/hostViews';
export { IDisablePushNotificationsUseCaseType, IEnablePushNotificationsUseCaseType } from './types';
