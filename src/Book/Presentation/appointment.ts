import type { Provider } from '#/Core/Frame/Container/Provider';
import { GetClientDetailsUseCase, UpdateClientDetailsUseCase } from '../Domain/Appointment/clientUseCases';
import { SaveClientUseCase } from '../Domain/Appointment/SaveClientUseCase';
import { GetClientsUseCase, GetServicesUseCase, GetUnitsUseCase } from '../Domain/Appointment/searchUseCases';
import {
  IGetClientDetailsUseCaseType,
  IGetClientsUseCaseType,
  IGetServicesUseCaseType,
  IGetUnitsUseCaseType,
  ISaveClientUseCaseType,
  IUpdateClientDetailsUseCaseType,
} from '../Domain/Appointment/types';
import { BookAppointmentScreenComponent } from './Appointment/BookAppointmentScreenComponent';
import { BookAppointmentScreenViewModel } from './Appointment/BookAppointmentScreenViewModel';
import { IBookAppointmentScreenViewModelType } from './Appointment/types';
import { CustomerDetailsScreenComponent } from './Customers/CustomerDetailsScreenComponent';
import { CustomerDetailsScreenViewModel } from './Customers/CustomerDetailsScreenViewModel';
import { NewCustomerScreenComponent } from './Customers/NewCustomerScreenComponent';
import { NewCustomerScreenViewModel } from './Customers/NewCustomerScreenViewModel';
import { ICustomerDetailsScreenViewModelType, INewCustomerScreenViewModelType } from './Customers/types';

export const views = {
  BookAppointmentScreenComponent: () => BookAppointmentScreenComponent,
  CustomerDetailsScreenComponent: () => CustomerDetailsScreenComponent,
  NewCustomerScreenComponent: () => NewCustomerScreenComponent,
};

/** What the staff alone needs. */
export function bind(provider: Provider): void {
  provider.bind(IGetClientDetailsUseCaseType).with(() => GetClientDetailsUseCase);
  provider.bind(IUpdateClientDetailsUseCaseType).with(() => UpdateClientDetailsUseCase);
  provider.bind(ISaveClientUseCaseType).with(() => SaveClientUseCase);
  provider.bind(IGetClientsUseCaseType).with(() => GetClientsUseCase);
  provider.bind(IGetUnitsUseCaseType).with(() => GetUnitsUseCase);
  provider.bind(IGetServicesUseCaseType).with(() => GetServicesUseCase);
  provider.bind(IBookAppointmentScreenViewModelType).with(() => BookAppointmentScreenViewModel);
  provider.bind(ICustomerDetailsScreenViewModelType).with(() => CustomerDetailsScreenViewModel);
  provider.bind(INewCustomerScreenViewModelType).with(() => NewCustomerScreenViewModel);
}
