import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { AccountRoutes } from './AccountRoutes';
import { DeleteAccountComponent } from './Deletion/DeleteAccountComponent';
import { AccountSettingsScreenComponent } from './Settings/AccountSettingsScreenComponent';

/** Every screen of the account that is opened by its name. */
export const AccountScreens: readonly ScreenDefinition[] = [
  { name: AccountRoutes.AccountSettings, getComponent: () => AccountSettingsScreenComponent },
  {
    name: AccountRoutes.DeleteAccount,
    getComponent: () => DeleteAccountComponent,
    options: { presentation: 'transparentModal' },
  },
];
