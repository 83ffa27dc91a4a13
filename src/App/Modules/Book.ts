import { AccountConfig, IGetUserUseCaseType, ISaveAddressUseCaseType, ISavePhoneUseCaseType } from '#/Account';
import { AppConfig } from '#/App/AppConfig';
import {
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
} from '#/App/Domain/ForModules/types';
import { AuthConfig, IAuthorizeUseCaseType } from '#/Auth';
import {
  BookConfig,
  BookModuleComponentFactory,
  IBookActionUseCaseType,
  IBookingTransactionServiceType,
  ICheckoutUseCaseType,
  ICreateBookingTransactionUseCaseType,
  IIsBookedUseCaseType,
  IResumeCheckoutsUseCaseType,
  type BookPayload,
} from '#/Book';
import { MediaPlayer } from '#/MediaLibrary';
import {
  ICompletePaymentUseCaseType,
  IFindPaymentUseCaseType,
  IReloadPaymethodSetupUseCaseType,
  IStartPaymentUseCaseType,
  PaymentConfig,
  PaymentMethodsComponent,
} from '#/Payment';
import { INavigateToTipUseCaseType, TipConfig, TipModalScreen } from '#/Tip';
import { contract } from './contract';
import type { FeatureModule } from './types';

export const Book: FeatureModule<BookPayload> = {
  config: BookConfig,
  contracts: [
    ICheckoutUseCaseType,
    ICreateBookingTransactionUseCaseType,
    IIsBookedUseCaseType,
    IBookingTransactionServiceType,
    IBookActionUseCaseType,
    IResumeCheckoutsUseCaseType,
  ],
  payload: {
    getUser: contract(AccountConfig, IGetUserUseCaseType),
    saveAddressUseCase: contract(AccountConfig, ISaveAddressUseCaseType),
    savePhoneUseCase: contract(AccountConfig, ISavePhoneUseCaseType),
    authorize: contract(AuthConfig, IAuthorizeUseCaseType),
    navigateToLicenseAgreements: contract(AppConfig, INavigateToLicenseAgreementsUseCaseType),
    navigateToPrivacyPolicy: contract(AppConfig, INavigateToPrivacyPolicyUseCaseType),
    MediaPlayer,
    PaymentMethodsComponent,
    startPayment: contract(PaymentConfig, IStartPaymentUseCaseType),
    completePayment: contract(PaymentConfig, ICompletePaymentUseCaseType),
    findPayment: contract(PaymentConfig, IFindPaymentUseCaseType),
    reloadPaymentUseCase: contract(PaymentConfig, IReloadPaymethodSetupUseCaseType),
    updateOnBookingTransactionChange: contract(PaymentConfig, IReloadPaymethodSetupUseCaseType),
    navigateToTipUseCase: contract(TipConfig, INavigateToTipUseCaseType),
    screens: [TipModalScreen],
  },
  create: (options) => BookModuleComponentFactory.create(options),
};
