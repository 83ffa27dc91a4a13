import {
  IDeleteAddressUseCaseType,
  IDeletePhoneUseCaseType,
  ISetDefaultAddressUseCaseType,
  ISetDefaultPhoneUseCaseType,
  type IDeleteAddressUseCase,
  type IDeletePhoneUseCase,
  type ISetDefaultContactUseCase,
} from '#/Account/Domain/types';
import {
  IGetContactsUseCaseType,
  ISaveAddressUseCaseType,
  ISavePhoneUseCaseType,
  type Address,
  type Contacts,
  type IGetContactsUseCase,
  type ISaveAddressUseCase,
  type ISavePhoneUseCase,
  type Phone,
} from '#/Account/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading, whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ContactsDetailsViewData, IContactsDetailsViewModel } from './types';

const emptyAddress = { addressLineOne: '', addressLineTwo: '', postcode: '' };

@injectable({
  dependencies: [
    IGetContactsUseCaseType,
    ISaveAddressUseCaseType,
    IDeleteAddressUseCaseType,
    ISavePhoneUseCaseType,
    IDeletePhoneUseCaseType,
    ISetDefaultAddressUseCaseType,
    ISetDefaultPhoneUseCaseType,
  ],
})
export class ContactsDetailsViewModel extends ViewModel<ContactsDetailsViewData> implements IContactsDetailsViewModel {
  /** Both lists as the forms have followed them. */
  private followed = '';

  constructor(
    private readonly getContacts: IGetContactsUseCase,
    private readonly addAddress: ISaveAddressUseCase,
    private readonly removeAddress: IDeleteAddressUseCase,
    private readonly addPhone: ISavePhoneUseCase,
    private readonly removePhone: IDeletePhoneUseCase,
    private readonly chooseAddress: ISetDefaultContactUseCase,
    private readonly choosePhone: ISetDefaultContactUseCase,
  ) {
    super({
      ...emptyAddress,
      phoneNumber: '',
      email: '',
      countryCode: '',
      addresses: [],
      phones: [],
      isOpenAddressForm: false,
      isOpenPhoneForm: false,
      loading: true,
      error: '',
    });
    void this.load();
  }

  readonly updateAddressLineOne = (addressLineOne: string): void => this.updateViewData({ addressLineOne });

  readonly updateAddressLineTwo = (addressLineTwo: string): void => this.updateViewData({ addressLineTwo });

  readonly updatePostcode = (postcode: string): void => this.updateViewData({ postcode });

  readonly updatePhoneNumber = (phoneNumber: string): void => this.updateViewData({ phoneNumber });

  readonly toggleAddresses = (): void => this.updateViewData({ isOpenAddressForm: !this.viewData.isOpenAddressForm });

  readonly togglePhones = (): void => this.updateViewData({ isOpenPhoneForm: !this.viewData.isOpenPhoneForm });

  readonly saveAddress = (): Promise<void> => {
    const { addressLineOne: address_line_one, addressLineTwo: address_line_two, postcode } = this.viewData;
    return unlessLoading(this, async () => {
      await this.addAddress.execute({ address_line_one, address_line_two, postcode });
      this.updateViewData(emptyAddress);
    });
  };

  readonly savePhone = (): Promise<void> =>
    unlessLoading(this, async () => {
      await this.addPhone.execute(this.viewData.phoneNumber);
      this.updateViewData({ phoneNumber: '' });
    });

  readonly deleteAddress = (address: Address): Promise<void> =>
    unlessLoading(this, () => this.removeAddress.execute(address));

  readonly deletePhone = (phone: Phone): Promise<void> => unlessLoading(this, () => this.removePhone.execute(phone));

  readonly setDefaultAddress = (id: Address['id']): Promise<void> =>
    unlessLoading(this, () => this.chooseAddress.execute(id));

  readonly setDefaultPhone = (id: Phone['id']): Promise<void> =>
    unlessLoading(this, () => this.choosePhone.execute(id));

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  private load(): Promise<void> {
    return whileLoading(this, async () => {
      const contacts = await this.getContacts.execute();
      contacts.observe(this, (current) => this.show(current));
    });
  }

  /** A form is open as long as there is nothing in its list. What else changes in the user's record leaves it alone. */
  private show(contacts: Contacts): void {
    const { addresses, phones } = contacts;
    this.updateViewData(contacts);
    const lists = JSON.stringify([addresses, phones]);
    if (lists === this.followed) return;
    this.followed = lists;
    this.updateViewData({ isOpenAddressForm: !addresses.length, isOpenPhoneForm: !phones.length });
  }
}
