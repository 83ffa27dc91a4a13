import type { Provider } from '#/Core/Frame/Container/Provider';
import { ContactsDetailsViewModel } from './Contacts/ContactsDetailsViewModel';
import { IContactsDetailsViewModelType } from './Contacts/types';
import { DeleteAccountComponent } from './Deletion/DeleteAccountComponent';
import { DeleteAccountViewModel } from './Deletion/DeleteAccountViewModel';
import { IDeleteAccountViewModelType } from './Deletion/types';
import { AccountDetailsScreenComponent } from './Details/AccountDetailsScreenComponent';
import { AccountDetailsScreenViewModel } from './Details/AccountDetailsScreenViewModel';
import { AccountDetailsViewModel } from './Details/AccountDetailsViewModel';
import { IAccountDetailsScreenViewModelType, IAccountDetailsViewModelType } from './Details/types';
import { AccountManagementViewModel } from './Management/AccountManagementViewModel';
import { IAccountManagementViewModelType } from './Management/types';
import { ChangePasswordScreenComponent } from './Password/ChangePasswordScreenComponent';
import { ChangePasswordScreenViewModel } from './Password/ChangePasswordScreenViewModel';
import { IChangePasswordScreenViewModelType } from './Password/types';
import { AccountSettingsScreenComponent } from './Settings/AccountSettingsScreenComponent';
import { AccountSettingsScreenViewModel } from './Settings/AccountSettingsScreenViewModel';
import { IAccountSettingsScreenViewModelType } from './Settings/types';

export const views = {
  AccountSettingsScreenComponent: () => AccountSettingsScreenComponent,
  DeleteAccountComponent: () => DeleteAccountComponent,
  AccountDetailsScreenComponent: () => AccountDetailsScreenComponent,
  ChangePasswordScreenComponent: () => ChangePasswordScreenComponent,
};

export function bind(provider: Provider): void {
  provider.bind(IAccountDetailsScreenViewModelType).with(() => AccountDetailsScreenViewModel);
  provider.bind(IAccountDetailsViewModelType).with(() => AccountDetailsViewModel);
  provider.bind(IAccountManagementViewModelType).with(() => AccountManagementViewModel);
  provider.bind(IContactsDetailsViewModelType).with(() => ContactsDetailsViewModel);
  provider.bind(IChangePasswordScreenViewModelType).with(() => ChangePasswordScreenViewModel);
  provider.bind(IAccountSettingsScreenViewModelType).with(() => AccountSettingsScreenViewModel);
  provider.bind(IDeleteAccountViewModelType).with(() => DeleteAccountViewModel);
}
