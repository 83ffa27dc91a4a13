import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { AuthConfig } from './AuthConfig';
import { AuthProviderFactory } from './AuthProviderFactory';
import { LoginAction, RegisterAction, WelcomeAction } from './Domain/types';
import { RootScreenView } from './Presentation/RootScreenView';
import { setSignFooter } from './Presentation/Welcome/SignFooterView';
import type { AuthPayload } from './types';

export const LIB_VERSION = '1.9.5';

export const AuthModuleComponentFactory = {
  version: LIB_VERSION,

  /**
   * Registers the module, whose provider is built when one of its classes is first needed. Answers with its view for hosts
   * that don't have its screens among their own.
   */
  create(options: ModuleOptions<Partial<AuthPayload>> = {}): typeof RootScreenView {
    const { payload } = options;
    if (payload?.sign_footer) setSignFooter(payload.sign_footer);
    Application.update(AuthConfig.moduleName, options);
    const factory = () => AuthProviderFactory.create(payload);
    const actions = [LoginAction, WelcomeAction, RegisterAction];
    Application.providers.setProvider(AuthConfig.provider, { factory, actions });
    return RootScreenView;
  },
};
