import type { Address, Contacts, Phone } from '#/Account/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface ContactsDetailsViewData extends Contacts, LoadingViewData {
  isOpenAddressForm: boolean;
  isOpenPhoneForm: boolean;
  /** As typed: the street. */
  addressLineOne: string;
  /** Flat, unit or number of the building. */
  addressLineTwo: string;
  postcode: string;
  phoneNumber: string;
}

export interface IContactsDetailsViewModel {
  readonly viewData: ContactsDetailsViewData;
  readonly updateAddressLineOne: (addressLineOne: string) => void;
  readonly updateAddressLineTwo: (addressLineTwo: string) => void;
  readonly updatePostcode: (postcode: string) => void;
  readonly updatePhoneNumber: (phoneNumber: string) => void;
  readonly toggleAddresses: () => void;
  readonly togglePhones: () => void;
  readonly saveAddress: () => Promise<void>;
  readonly savePhone: () => Promise<void>;
  readonly deleteAddress: (address: Address) => Promise<void>;
  readonly deletePhone: (phone: Phone) => Promise<void>;
  readonly setDefaultAddress: (id: Address['id']) => Promise<void>;
  readonly setDefaultPhone: (id: Phone['id']) => Promise<void>;
  readonly onErrorDismiss: () => void;
}

export const IContactsDetailsViewModelType: Token<IContactsDetailsViewModel> = {
  description: 'IContactsDetailsViewModel',
};
