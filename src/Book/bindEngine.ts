import type { Provider } from '#/Core/Frame/Container/Provider';
import { BookAnalyticsEventsRepository } from './Data/BookAnalyticsEventsRepository';
import { BookConfigurationRepository } from './Data/BookConfigurationRepository';
import { BookEventsRepository } from './Data/BookEventsRepository';
import { BookingTransactionsRepository } from './Data/Booking/BookingTransactionsRepository';
import { CheckoutNotes } from './Data/Booking/CheckoutNotes';
import { BookPayloadRepository } from './Data/BookPayloadRepository';
import { AddressRepository } from './Data/Questions/AddressRepository';
import { ServicesRepository } from './Data/Questions/ServicesRepository';
import {
  IAddressRepositoryType,
  IBookAnalyticsEventsRepositoryType,
  IBookConfigurationRepositoryType,
  IBookEventsRepositoryType,
  IBookingTransactionsRepositoryType,
  IBookPayloadRepositoryType,
  ICheckoutNotesType,
  IServicesRepositoryType,
} from './Data/types';
import { FinishBookingTransactionUseCase } from './Domain/Booking/FinishBookingTransactionUseCase';
import { ApplyPromoCodeUseCase, RemovePromoCodeUseCase } from './Domain/Booking/promoCodeUseCases';
import {
  GetBookingTransactionUseCase,
  ProcessBookingTransaction,
  RateBookingTransactionUseCase,
  SaveBookingTransactionUseCase,
  UpdateBookingTransactionUseCase,
} from './Domain/Booking/transactionUseCases';
import {
  IApplyPromoCodeUseCaseType,
  IFinishBookingTransactionUseCaseType,
  IGetBookingTransactionUseCaseType,
  IProcessBookingTransactionType,
  IRateBookingTransactionUseCaseType,
  IRemovePromoCodeUseCaseType,
  ISaveBookingTransactionUseCaseType,
  IUpdateBookingTransactionUseCaseType,
} from './Domain/Booking/types';
import { CheckoutService } from './Domain/Checkout/CheckoutService';
import { ICheckoutServiceType, IUnansweredCheckoutsType } from './Domain/Checkout/types';
import { UnansweredCheckouts } from './Domain/Checkout/UnansweredCheckouts';
import { CoordinatorService } from './Domain/CoordinatorService';
import { BookActionUseCase } from './Domain/ForModules/BookActionUseCase';
import { CheckoutUseCase } from './Domain/ForModules/CheckoutUseCase';
import { CreateBookingTransactionUseCase } from './Domain/ForModules/CreateBookingTransactionUseCase';
import { IsBookedUseCase } from './Domain/ForModules/IsBookedUseCase';
import { ResumeCheckoutsUseCase } from './Domain/ForModules/ResumeCheckoutsUseCase';
import { UpdateTipUseCase } from './Domain/ForModules/UpdateTipUseCase';
import { WaitForCheckoutUseCase } from './Domain/ForModules/WaitForCheckoutUseCase';
import { GetMembershipDetailsUseCase } from './Domain/GetMembershipDetailsUseCase';
import { BookingTransactionService } from './Domain/Process/BookingTransactionService';
import { ProcessContext, ProcessContextType } from './Domain/Process/ProcessContext';
import { GetAddressesUseCase, SearchAddressUseCase } from './Domain/Questions/addressUseCases';
import { GetBenefitsSectionUseCase, GetCancelPolicyUrlUseCase } from './Domain/Questions/configurationUseCases';
import { GetPopularServicesUseCase, SearchServicesUseCase } from './Domain/Questions/serviceUseCases';
import {
  IGetAddressesUseCaseType,
  IGetBenefitsSectionUseCaseType,
  IGetCancelPolicyUrlUseCaseType,
  IGetPopularServicesUseCaseType,
  ISearchAddressUseCaseType,
  ISearchServicesUseCaseType,
  IUploadImageUseCaseType,
} from './Domain/Questions/types';
import { UploadImageUseCase } from './Domain/Questions/UploadImageUseCase';
import {
  IBookingTransactionServiceType,
  ICoordinatorServiceType,
  ICoordinatorType,
  IGetMembershipDetailsUseCaseType,
} from './Domain/types';
import { Coordinator } from './Presentation/Coordinator';
import {
  IBookActionUseCaseType,
  ICheckoutUseCaseType,
  ICreateBookingTransactionUseCaseType,
  IIsBookedUseCaseType,
  IResumeCheckoutsUseCaseType,
  IUpdateTipUseCaseType,
  IWaitForCheckoutUseCaseType,
} from './types';

/** What leads through a booking: repositories, services and use cases. It comes with the first booking. */
export function bindEngine(provider: Provider): void {
  bindRepositories(provider);
  bindServices(provider);
  bindUseCases(provider);
  bindHelp(provider);
}

function bindRepositories(provider: Provider): void {
  provider.bind(IBookConfigurationRepositoryType).with(() => BookConfigurationRepository);
  provider.bind(IBookPayloadRepositoryType).with(() => BookPayloadRepository);
  provider.bind(IBookEventsRepositoryType).with(() => BookEventsRepository);
  provider.bind(IBookAnalyticsEventsRepositoryType).with(() => BookAnalyticsEventsRepository);
  provider.bind(IBookingTransactionsRepositoryType).with(() => BookingTransactionsRepository);
  provider.bind(ICheckoutNotesType).with(() => CheckoutNotes);
  provider.bind(IAddressRepositoryType).with(() => AddressRepository);
  provider.bind(IServicesRepositoryType).with(() => ServicesRepository);
}

function bindServices(provider: Provider): void {
  provider.bind(ICheckoutServiceType).with(() => CheckoutService);
  provider.bind(IUnansweredCheckoutsType).with(() => UnansweredCheckouts);
  provider.bind(ProcessContextType).with(() => ProcessContext);
  provider.bind(IBookingTransactionServiceType).with(() => BookingTransactionService);
  provider.bind(ICoordinatorType).with(() => Coordinator);
  provider.bind(ICoordinatorServiceType).with(() => CoordinatorService);
}

function bindUseCases(provider: Provider): void {
  provider.bind(IBookActionUseCaseType).with(() => BookActionUseCase);
  provider.bind(ICheckoutUseCaseType).with(() => CheckoutUseCase);
  provider.bind(ICreateBookingTransactionUseCaseType).with(() => CreateBookingTransactionUseCase);
  provider.bind(IIsBookedUseCaseType).with(() => IsBookedUseCase);
  provider.bind(IResumeCheckoutsUseCaseType).with(() => ResumeCheckoutsUseCase);
  provider.bind(IUpdateTipUseCaseType).with(() => UpdateTipUseCase);
  provider.bind(IWaitForCheckoutUseCaseType).with(() => WaitForCheckoutUseCase);
  provider.bind(IGetBookingTransactionUseCaseType).with(() => GetBookingTransactionUseCase);
  provider.bind(IProcessBookingTransactionType).with(() => ProcessBookingTransaction);
  provider.bind(IRateBookingTransactionUseCaseType).with(() => RateBookingTransactionUseCase);
  provider.bind(IUpdateBookingTransactionUseCaseType).with(() => UpdateBookingTransactionUseCase);
  provider.bind(IApplyPromoCodeUseCaseType).with(() => ApplyPromoCodeUseCase);
  provider.bind(IRemovePromoCodeUseCaseType).with(() => RemovePromoCodeUseCase);
  provider.bind(IFinishBookingTransactionUseCaseType).with(() => FinishBookingTransactionUseCase);
  provider.bind(ISaveBookingTransactionUseCaseType).with(() => SaveBookingTransactionUseCase);
  provider.bind(IGetMembershipDetailsUseCaseType).with(() => GetMembershipDetailsUseCase);
}

/** What helps customers with their answers. */
function bindHelp(provider: Provider): void {
  provider.bind(IGetAddressesUseCaseType).with(() => GetAddressesUseCase);
  provider.bind(ISearchAddressUseCaseType).with(() => SearchAddressUseCase);
  provider.bind(IGetBenefitsSectionUseCaseType).with(() => GetBenefitsSectionUseCase);
  provider.bind(IGetCancelPolicyUrlUseCaseType).with(() => GetCancelPolicyUrlUseCase);
  provider.bind(IGetPopularServicesUseCaseType).with(() => GetPopularServicesUseCase);
  provider.bind(ISearchServicesUseCaseType).with(() => SearchServicesUseCase);
  provider.bind(IUploadImageUseCaseType).with(() => UploadImageUseCase);
}
