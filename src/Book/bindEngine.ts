import type { Provider } from '#/Core/Frame/Container/Provider';
import { AddressRepository } from './Data/AddressRepository';
import { BookingTransactionsRepository } from './Data/BookingTransactionsRepository';
import { IAddressRepositoryType, IBookingTransactionsRepositoryType } from './Data/types';
import { GetMembershipDetailsUseCase } from './Domain/GetMembershipDetailsUseCase';
import { SaveBookingTransactionUseCase } from './Domain/SaveBookingTransactionUseCase';
import { ICoordinatorType, IGetMembershipDetailsUseCaseType, ISaveBookingTransactionUseCaseType } from './Domain/types';
import { Coordinator } from './Presentation/Coordinator';

/** What leads through a booking: repositories, services and use cases. It comes with the first booking. */
export function bindEngine(provider: Provider): void {
  bindRepositories(provider);
  bindServices(provider);
  bindUseCases(provider);
}

function bindRepositories(provider: Provider): void {
  provider.bind(IAddressRepositoryType).with(() => AddressRepository);
  provider.bind(IBookingTransactionsRepositoryType).with(() => BookingTransactionsRepository);
}

function bindServices(provider: Provider): void {
  provider.bind(ICoordinatorType).with(() => Coordinator);
}

function bindUseCases(provider: Provider): void {
  provider.bind(IGetMembershipDetailsUseCaseType).with(() => GetMembershipDetailsUseCase);
  provider.bind(ISaveBookingTransactionUseCaseType).with(() => SaveBookingTransactionUseCase);
}
