import type { FoundAddress, SearchPage } from '#/Book/Data/types';
import type { Address, Id } from '#/Book/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface PostcodeInputViewData {
  /** What fits the postcode typed so far. */
  value: FoundAddress[];
}

export interface IPostcodeInputViewModel {
  readonly viewData: PostcodeInputViewData;
  readonly getAddresses: (postcode: string) => Promise<SearchPage<FoundAddress>>;
}

export const IPostcodeInputViewModelType: Token<IPostcodeInputViewModel> = { description: 'IPostcodeInputViewModel' };

export interface AddressChoiceItemViewData extends LoadingViewData {
  /** To choose from. `default` marks the one for this booking, whichever the account prefers. */
  values: Address[];
  /** Whether the form is open. */
  visible: boolean;
  /** Of the one that is edited; empty for a new one. */
  address_id: Id;
  address_line_one: string;
  address_line_two: string;
  postcode: string;
}

export interface IAddressChoiceItemViewModel {
  readonly viewData: AddressChoiceItemViewData;
  /** What the booking is to have. */
  readonly chosen: Partial<Address>;
  /** Takes the address that the booking holds. */
  readonly load: (held?: Partial<Address> | null) => Promise<void>;
  readonly select: (id: Id) => void;
  readonly expand: () => void;
  readonly collapse: () => void;
  readonly edit: (address: Address) => void;
  readonly onChangeAddressLineOne: (text: string) => void;
  readonly onChangeAddressLineTwo: (text: string) => void;
  readonly onChangePostcode: (text: string) => void;
  /** Adds the address to the account, or changes it there. What is typed stays until that has worked. */
  readonly save: () => Promise<void>;
  /**
   * For customers who go on while the form is open: saves the address in it and chooses that, since they see no other one.
   * Fails when it can't be saved.
   */
  readonly confirm: (isRequired?: boolean) => Promise<void>;
}

export const IAddressChoiceItemViewModelType: Token<IAddressChoiceItemViewModel> = {
  description: 'IAddressChoiceItemViewModel',
};
