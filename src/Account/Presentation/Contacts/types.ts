import type { Address, Contacts, Phone } from '#/Account/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { LoadingViewData } from '#/Core/Presentation/Navigation/Screens/whileLoading';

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
  updateAddressLineOne(addressLineOne: string): void;
  updateAddressLineTwo(addressLineTwo: string): void;
  updatePostcode(postcode: string): void;
  updatePhoneNumber(phoneNumber: string): void;
  toggleAddresses(): void;
  togglePhones(): void;
  saveAddress(): Promise<void>;
  savePhone(): Promise<void>;
  deleteAddress(address: Address): Promise<void>;
  deletePhone(phone: Phone): Promise<void>;
  setDefaultAddress(id: Address['id']): Promise<void>;
  setDefaultPhone(id: Phone['id']): Promise<void>;
  onErrorDismiss(): void;
}

export const IContactsDetailsViewModelType: Token<IContactsDetailsViewModel> = {
  description: 'IContactsDetailsViewModel',
};
