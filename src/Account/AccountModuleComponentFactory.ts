import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { AccountConfig } from './AccountConfig';
import { AccountProviderFactory } from './AccountProviderFactory';
import { accountScreen } from './Presentation/AccountScreens';
import { RootScreenView } from './Presentation/RootScreenView';
import { setPaymentDetails, setPreferences } from './Presentation/Settings/slots';
import type { AccountPayload } from './types';

/** For hosts that place the screens themselves. Each is loaded when it is taken. */
const screens = {
  get RootScreenView() {
    return RootScreenView;
  },
  get AccountDetailsScreenComponent() {
    return accountScreen('AccountDetailsScreenComponent');
  },
  get ChangePasswordScreenComponent() {
    return accountScreen('ChangePasswordScreenComponent');
  },
  get AccountSettingsScreenComponent() {
    return accountScreen('AccountSettingsScreenComponent');
  },
};

export const AccountModuleComponentFactory = {
  /** The account is released together with the sign-in, under its version. */
  version: '1.9.5',

  /** Registers the module, whose provider is built when one of its classes is first needed. */
  create(options: ModuleOptions<AccountPayload> = {}): typeof screens {
    const { payload } = options;
    if (payload?.PaymentComponent) setPaymentDetails(payload.PaymentComponent);
    if (payload?.PreferencesComponent) setPreferences(payload.PreferencesComponent);
    Application.update(AccountConfig.moduleName, options);
    const factory = () => AccountProviderFactory.create(payload);
    Application.providers.setProvider(AccountConfig.provider, { factory });
    return screens;
  },
};
