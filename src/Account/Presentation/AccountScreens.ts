import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { AccountConfig } from '../AccountConfig';
import { AccountRoutes } from './AccountRoutes';
import { loadScreens } from './loadScreens';

export const accountScreen = lateViews(AccountConfig, loadScreens);

/** Every screen of the account that is opened by its name. */
export const AccountScreens: readonly ScreenDefinition[] = [
  { name: AccountRoutes.AccountSettings, getComponent: () => accountScreen('AccountSettingsScreenComponent') },
  {
    name: AccountRoutes.DeleteAccount,
    getComponent: () => accountScreen('DeleteAccountComponent'),
    options: { presentation: 'transparentModal' },
  },
];
