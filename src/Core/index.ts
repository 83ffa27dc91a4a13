import { CoreProviderFactory } from './CoreProviderFactory';
import { Application } from './Frame/Application/Application';
import { installDates } from './Frame/Dates/installDates';
import { CoreConfig } from './Frame/State/CoreConfig';
import { followWindowSize } from './Frame/Theme/followWindowSize';

// Loading the core makes it ready: every module relies on the date operations, and its provider has a proxy for each
// binding of the core's. Nothing is resolved here.
installDates();
followWindowSize();
Application.providers.set(CoreConfig.provider, {
  factory: () => CoreProviderFactory.create(),
  provider: CoreProviderFactory.create(),
});

export { CoreModuleFactory, initHostApplication } from './CoreModuleFactory';
