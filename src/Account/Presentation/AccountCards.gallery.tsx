import type { Address, User } from '#/Account/types';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { ContactsDetailsComponent } from './Contacts/ContactsDetailsComponent';
import type { ContactsDetailsViewData, IContactsDetailsViewModel } from './Contacts/types';
import { AccountDetailsComponent } from './Details/AccountDetailsComponent';
import type { AccountDetailsViewData, IAccountDetailsViewModel } from './Details/types';
import { AccountManagementComponent } from './Management/AccountManagementComponent';
import { ChangePasswordScreenComponent } from './Password/ChangePasswordScreenComponent';
import { emptyPasswords } from './Password/submitPassword';

const nothing = () => {};
const done = async () => {};
const state = { loading: false, error: '' };

const password = {
  updateOldPassword: nothing,
  updateNewPassword: nothing,
  updateConfirmPassword: nothing,
  savePassword: done,
  onErrorDismiss: nothing,
};

const details = (user: User | null, viewData?: Partial<AccountDetailsViewData>): IAccountDetailsViewModel => ({
  viewData: {
    ...emptyPasswords,
    ...state,
    user,
    firstName: user?.first_name ?? '',
    lastName: user?.last_name ?? '',
    isOpenName: false,
    isOpenPassword: false,
    avatarLoading: false,
    hasMembership: true,
    ...viewData,
  },
  ...password,
  updateFirstName: nothing,
  updateLastName: nothing,
  toggleName: nothing,
  togglePassword: nothing,
  saveName: done,
  savePhoto: done,
  navigateToMembership: done,
});

const contacts = (viewData?: Partial<ContactsDetailsViewData>): IContactsDetailsViewModel => ({
  viewData: {
    ...state,
    email: 'marie-therese.hoffmann-schneider@lumet.test',
    countryCode: 'GB',
    addresses: [],
    phones: [],
    isOpenAddressForm: true,
    isOpenPhoneForm: true,
    addressLineOne: '',
    addressLineTwo: '',
    postcode: '',
    phoneNumber: '',
    ...viewData,
  },
  updateAddressLineOne: nothing,
  updateAddressLineTwo: nothing,
  updatePostcode: nothing,
  updatePhoneNumber: nothing,
  toggleAddresses: nothing,
  togglePhones: nothing,
  saveAddress: done,
  savePhone: done,
  deleteAddress: done,
  deletePhone: done,
  setDefaultAddress: done,
  setDefaultPhone: done,
  onErrorDismiss: nothing,
});

const management = (isDeleted: boolean) => ({ viewData: { isDeleted }, toggleAccountDeletion: async () => '' });

const marie: User = { id: 1, first_name: 'Marie-Thérèse', last_name: 'Hoffmann-Schneider', membership: {} };

const address = (id: number, one: string, two: string, postcode: string): Address => ({
  id,
  address_line_one: one,
  address_line_two: two,
  postcode,
  address_formatted: [two, one, postcode].filter(Boolean).join(', '),
  default: id === 1,
});

const addresses = [
  address(1, 'Llanfairpwllgwyngyll Railway Station, Holyhead Road', 'Flat 3', 'LL61 5UJ'),
  address(2, '2 Canal Reach', '', 'N1 9GU'),
];
const phones = [{ id: 1, value: '+447700900123', default: true }];

export const gallery: Gallery = {
  title: 'Account settings',
  states: {
    'account of a member': () => <AccountDetailsComponent viewModel={details(marie)} />,
    'open forms': () => (
      <AccountDetailsComponent
        viewModel={details(
          { id: 2, first_name: 'Ben' },
          { isOpenName: true, isOpenPassword: true, newPassword: 'four', newPasswordError: true },
        )}
      />
    ),
    'a photo on its way': () => <AccountDetailsComponent viewModel={details(marie, { avatarLoading: true })} />,
    'account of a guest, in a frame of the host': () => (
      <AccountDetailsComponent removeCard viewModel={details({ id: 3, isAnonymous: true })} />
    ),
    'change of the password': () => (
      <ChangePasswordScreenComponent viewModel={{ viewData: { ...emptyPasswords, ...state }, ...password }} />
    ),
    contacts: () => (
      <ContactsDetailsComponent
        viewModel={contacts({ addresses, phones, isOpenAddressForm: false, isOpenPhoneForm: false })}
      />
    ),
    'no contacts yet': () => <ContactsDetailsComponent viewModel={contacts()} />,
    management: () => <AccountManagementComponent viewModel={management(false)} />,
    'deletion under way': () => <AccountManagementComponent viewModel={management(true)} />,
  },
};
