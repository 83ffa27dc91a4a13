export { AppModuleComponentFactory } from './AppModuleComponentFactory';
export { AppProviderFactory } from './AppProviderFactory';
