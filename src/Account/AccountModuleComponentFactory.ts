import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { AccountConfig } from './AccountConfig';
import { AccountProviderFactory } from './AccountProviderFactory';
import { accountViews } from './Presentation/hostViews';
import { setPaymentDetails, setPreferences } from './Presentation/Settings/slots';
import type { AccountPayload } from './types';

export const AccountModuleComponentFactory = {
  /** The account is released together with the sign-in, under its version. */
  version: '1.9.5',

  /** Registers the module, whose provider is built when one of its classes is first needed. */
  create(options: ModuleOptions<AccountPayload> = {}): typeof accountViews {
    const { payload } = options;
    if (payload?.PaymentComponent) setPaymentDetails(payload.PaymentComponent);
    if (payload?.PreferencesComponent) setPreferences(payload.PreferencesComponent);
    Application.update(AccountConfig.moduleName, options);
    const factory = () => AccountProviderFactory.create(payload);
    Application.providers.setProvider(AccountConfig.provider, { factory });
    return accountViews;
  },
};
