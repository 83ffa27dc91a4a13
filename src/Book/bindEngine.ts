import type { Provider } from '#/Core/Frame/Container/Provider';
import { AddressRepository } from './Data/AddressRepository';
import { BookAnalyticsEventsRepository } from './Data/BookAnalyticsEventsRepository';
import { BookConfigurationRepository } from './Data/BookConfigurationRepository';
import { BookEventsRepository } from './Data/BookEventsRepository';
import { BookingTransactionsRepository } from './Data/BookingTransactionsRepository';
import { BookPayloadRepository } from './Data/BookPayloadRepository';
import {
  IAddressRepositoryType,
  IBookAnalyticsEventsRepositoryType,
  IBookConfigurationRepositoryType,
  IBookEventsRepositoryType,
  IBookingTransactionsRepositoryType,
  IBookPayloadRepositoryType,
} from './Data/types';
import { GetMembershipDetailsUseCase } from './Domain/GetMembershipDetailsUseCase';
import { BookingTransactionService } from './Domain/Process/BookingTransactionService';
import { Tools, ToolsType } from './Domain/Process/Tools';
import { SaveBookingTransactionUseCase } from './Domain/SaveBookingTransactionUseCase';
import {
  IBookingTransactionServiceType,
  ICoordinatorType,
  IGetMembershipDetailsUseCaseType,
  ISaveBookingTransactionUseCaseType,
} from './Domain/types';
import { Coordinator } from './Presentation/Coordinator';

/** What leads through a booking: repositories, services and use cases. It comes with the first booking. */
export function bindEngine(provider: Provider): void {
  bindRepositories(provider);
  bindServices(provider);
  bindUseCases(provider);
}

function bindRepositories(provider: Provider): void {
  provider.bind(IBookConfigurationRepositoryType).with(() => BookConfigurationRepository);
  provider.bind(IBookPayloadRepositoryType).with(() => BookPayloadRepository);
  provider.bind(IBookEventsRepositoryType).with(() => BookEventsRepository);
  provider.bind(IBookAnalyticsEventsRepositoryType).with(() => BookAnalyticsEventsRepository);
  provider.bind(IBookingTransactionsRepositoryType).with(() => BookingTransactionsRepository);
  provider.bind(IAddressRepositoryType).with(() => AddressRepository);
}

function bindServices(provider: Provider): void {
  provider.bind(ToolsType).with(() => Tools);
  provider.bind(IBookingTransactionServiceType).with(() => BookingTransactionService);
  provider.bind(ICoordinatorType).with(() => Coordinator);
}

function bindUseCases(provider: Provider): void {
  provider.bind(ISaveBookingTransactionUseCaseType).with(() => SaveBookingTransactionUseCase);
  provider.bind(IGetMembershipDetailsUseCaseType).with(() => GetMembershipDetailsUseCase);
}
