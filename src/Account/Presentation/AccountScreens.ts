import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { AccountRoutes } from './AccountRoutes';
import { lateScreens } from './lateScreens';

/** Every screen of the account that is opened by its name. */
export const AccountScreens: readonly ScreenDefinition[] = [
  { name: AccountRoutes.AccountSettings, getComponent: () => lateScreens('AccountSettingsScreenComponent') },
  {
    name: AccountRoutes.DeleteAccount,
    getComponent: () => lateScreens('DeleteAccountComponent'),
    options: { presentation: 'transparentModal' },
  },
];
