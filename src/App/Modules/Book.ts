import { AccountConfig } from '#/Account/AccountConfig';
import {
  IGetContactsUseCaseType,
  IGetUserUseCaseType,
  ISaveAddressUseCaseType,
  ISavePhoneUseCaseType,
} from '#/Account/types';
import { AppConfig } from '#/App/AppConfig';
import {
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
} from '#/App/Domain/ForModules/types';
import { BookConfig } from '#/Book/BookConfig';
import {
  IBookActionUseCaseType,
  IBookingTransactionServiceType,
  ICheckoutUseCaseType,
  ICreateBookingTransactionUseCaseType,
  type BookPayload,
} from '#/Book/types';
import { contract } from './contract';
import type { FeatureModule } from './types';

export const Book: FeatureModule<BookPayload> = {
  config: BookConfig,
  contracts: [
    ICheckoutUseCaseType,
    ICreateBookingTransactionUseCaseType,
    IBookingTransactionServiceType,
    IBookActionUseCaseType,
  ],
  payload: {
    getUser: contract(AccountConfig, IGetUserUseCaseType),
    getContactsUseCase: contract(AccountConfig, IGetContactsUseCaseType),
    saveAddressUseCase: contract(AccountConfig, ISaveAddressUseCaseType),
    savePhoneUseCase: contract(AccountConfig, ISavePhoneUseCaseType),
    navigateToLicenseAgreements: contract(AppConfig, INavigateToLicenseAgreementsUseCaseType),
    navigateToPrivacyPolicy: contract(AppConfig, INavigateToPrivacyPolicyUseCaseType),
  },
  standIn: { name: 'Booking' },
};
