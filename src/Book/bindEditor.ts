import type { Provider } from '#/Core/Frame/Container/Provider';
import { BookRepository } from './Data/Appointment/BookRepository';
import { ClientRepository } from './Data/Appointment/ClientRepository';
import { IBookRepositoryType, IClientRepositoryType, IUnitsRepositoryType } from './Data/Appointment/types';
import { UnitsRepository } from './Data/Appointment/UnitsRepository';
import { GetClientDetailsUseCase, UpdateClientDetailsUseCase } from './Domain/Appointment/clientUseCases';
import { EventsService } from './Domain/Appointment/EventsService';
import { GetBookAppointmentInputsUseCase } from './Domain/Appointment/GetBookAppointmentInputsUseCase';
import { GetBookAppointmentUseCase } from './Domain/Appointment/GetBookAppointmentUseCase';
import { NavigateToBookAppointmentUseCase } from './Domain/Appointment/NavigateToBookAppointmentUseCase';
import { NavigateToNewCustomerUseCase } from './Domain/Appointment/NavigateToNewCustomerUseCase';
import {
  GetCurrencyCodeUseCase,
  GetDialingCodeUseCase,
  GetDurationOptionsUseCase,
  GetRecurringOptionsUseCase,
  GetTimeOptionsUseCase,
  SetDurationStepUseCase,
} from './Domain/Appointment/optionUseCases';
import { SaveBookAppointmentUseCase } from './Domain/Appointment/SaveBookAppointmentUseCase';
import { SaveClientUseCase } from './Domain/Appointment/SaveClientUseCase';
import { GetClientsUseCase, GetServicesUseCase, GetUnitsUseCase } from './Domain/Appointment/searchUseCases';
import {
  IEventsServiceType,
  IGetBookAppointmentInputsUseCaseType,
  IGetBookAppointmentUseCaseType,
  IGetClientDetailsUseCaseType,
  IGetClientsUseCaseType,
  IGetCurrencyCodeUseCaseType,
  IGetDialingCodeUseCaseType,
  IGetDurationOptionsUseCaseType,
  IGetRecurringOptionsUseCaseType,
  IGetServicesUseCaseType,
  IGetTimeOptionsUseCaseType,
  IGetUnitsUseCaseType,
  INavigateToBookAppointmentUseCaseType,
  INavigateToNewCustomerUseCaseType,
  ISaveBookAppointmentUseCaseType,
  ISaveClientUseCaseType,
  ISetDurationStepUseCaseType,
  IUpdateBookAppointmentUseCaseType,
  IUpdateCalendarEventUseCaseType,
  IUpdateClientDetailsUseCaseType,
} from './Domain/Appointment/types';
import { UpdateBookAppointmentUseCase } from './Domain/Appointment/UpdateBookAppointmentUseCase';
import { UpdateCalendarEventUseCase } from './Domain/Appointment/UpdateCalendarEventUseCase';

/** What the staff's editor of appointments and customers asks, beside the booking's engine. It comes with that. */
export function bindEditor(provider: Provider): void {
  provider.bind(IBookRepositoryType).with(() => BookRepository);
  provider.bind(IClientRepositoryType).with(() => ClientRepository);
  provider.bind(IUnitsRepositoryType).with(() => UnitsRepository);
  provider.bind(IEventsServiceType).with(() => EventsService);
  bindAppointments(provider);
  bindCustomers(provider);
}

function bindAppointments(provider: Provider): void {
  provider.bind(IGetBookAppointmentInputsUseCaseType).with(() => GetBookAppointmentInputsUseCase);
  provider.bind(IGetBookAppointmentUseCaseType).with(() => GetBookAppointmentUseCase);
  provider.bind(INavigateToBookAppointmentUseCaseType).with(() => NavigateToBookAppointmentUseCase);
  provider.bind(INavigateToNewCustomerUseCaseType).with(() => NavigateToNewCustomerUseCase);
  provider.bind(ISaveBookAppointmentUseCaseType).with(() => SaveBookAppointmentUseCase);
  provider.bind(IUpdateBookAppointmentUseCaseType).with(() => UpdateBookAppointmentUseCase);
  provider.bind(IUpdateCalendarEventUseCaseType).with(() => UpdateCalendarEventUseCase);
  provider.bind(IGetCurrencyCodeUseCaseType).with(() => GetCurrencyCodeUseCase);
  provider.bind(IGetDialingCodeUseCaseType).with(() => GetDialingCodeUseCase);
  provider.bind(IGetDurationOptionsUseCaseType).with(() => GetDurationOptionsUseCase);
  provider.bind(IGetRecurringOptionsUseCaseType).with(() => GetRecurringOptionsUseCase);
  provider.bind(IGetTimeOptionsUseCaseType).with(() => GetTimeOptionsUseCase);
  provider.bind(ISetDurationStepUseCaseType).with(() => SetDurationStepUseCase);
}

function bindCustomers(provider: Provider): void {
  provider.bind(IGetClientDetailsUseCaseType).with(() => GetClientDetailsUseCase);
  provider.bind(IUpdateClientDetailsUseCaseType).with(() => UpdateClientDetailsUseCase);
  provider.bind(ISaveClientUseCaseType).with(() => SaveClientUseCase);
  provider.bind(IGetClientsUseCaseType).with(() => GetClientsUseCase);
  provider.bind(IGetUnitsUseCaseType).with(() => GetUnitsUseCase);
  provider.bind(IGetServicesUseCaseType).with(() => GetServicesUseCase);
}
