import type { Client } from '#/Book/Data/Appointment/types';
import type { SearchPage } from '#/Book/Data/types';
import type { ValidationResult } from '#/Core/Data/Validation/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface CustomerDetailsViewData extends LoadingViewData {
  customerDetails: Client;
  /** The country that phone numbers begin with, as "gb"; empty where none is set. */
  dialingCode: string;
  /** As the last press of "Save" has found them. */
  validations: Partial<ValidationResult<'email'>>;
}

export interface ICustomerDetailsScreenViewModel {
  readonly viewData: CustomerDetailsViewData;
  readonly update: (patch: Partial<Client>) => void;
  readonly submit: () => Promise<void>;
  readonly onDismissError: () => void;
}

export const ICustomerDetailsScreenViewModelType: Token<ICustomerDetailsScreenViewModel> = {
  description: 'ICustomerDetailsScreenViewModel',
};

export interface NewCustomerViewData {
  /** The one that was found and picked. */
  client?: Client;
  error: string;
}

export interface INewCustomerScreenViewModel {
  readonly viewData: NewCustomerViewData;
  readonly getClients: (phrase: string, page: number) => Promise<SearchPage<Client>>;
  /** Opens the form of the customer, unless there is none. */
  readonly updateClient: (client?: Client) => void;
  /** Opens an empty form. */
  readonly addNewCustomer: () => void;
  /** Opens the form of the customer who was picked before. */
  readonly submit: () => void;
  readonly onErrorDismiss: () => void;
}

export const INewCustomerScreenViewModelType: Token<INewCustomerScreenViewModel> = {
  description: 'INewCustomerScreenViewModel',
};
