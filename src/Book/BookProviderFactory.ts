import { Application } from '#/Core/Frame/Application/Application';
import { bindLate } from '#/Core/Frame/Container/bindLate';
import type { Provider } from '#/Core/Frame/Container/Provider';
import type { Token } from '#/Core/Frame/Container/types';
import { bindLateOptions } from './bindLateOptions';
import { BookAction, BookConfig } from './BookConfig';
import {
  IGetCurrencyCodeUseCaseType,
  IGetDurationOptionsUseCaseType,
  IGetTimeOptionsUseCaseType,
  INavigateToBookAppointmentUseCaseType,
  INavigateToNewCustomerUseCaseType,
  ISetDurationStepUseCaseType,
  IUpdateCalendarEventUseCaseType,
} from './Domain/Appointment/types';
import { lateScreens } from './Presentation/lateScreens';
import {
  IAuthorizeUseCaseType,
  IBookActionUseCaseType,
  IBookingTransactionServiceType,
  ICheckoutUseCaseType,
  ICompletePaymentUseCaseType,
  ICreateBookingTransactionUseCaseType,
  IGetUserUseCaseType,
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
  INavigateToTipUseCaseType,
  IOnDidUpdateUseCaseType,
  IReloadPaymentUseCaseType,
  ISaveAddressUseCaseType,
  ISavePhoneUseCaseType,
  IStartPaymentUseCaseType,
  IUpdateOnBookingTransactionChangeType,
  IUpdateTipUseCaseType,
  IWaitForCheckoutUseCaseType,
  type BookPayload,
} from './types';

/** What other modules do for the booking, by the payload's keys. */
const contracts = {
  startPayment: IStartPaymentUseCaseType,
  completePayment: ICompletePaymentUseCaseType,
  getUser: IGetUserUseCaseType,
  navigateToLicenseAgreements: INavigateToLicenseAgreementsUseCaseType,
  navigateToPrivacyPolicy: INavigateToPrivacyPolicyUseCaseType,
  updateOnBookingTransactionChange: IUpdateOnBookingTransactionChangeType,
  saveAddressUseCase: ISaveAddressUseCaseType,
  savePhoneUseCase: ISavePhoneUseCaseType,
  navigateToTipUseCase: INavigateToTipUseCaseType,
  onDidUpdate: IOnDidUpdateUseCaseType,
  reloadPaymentUseCase: IReloadPaymentUseCaseType,
  authorize: IAuthorizeUseCaseType,
} satisfies Partial<Record<keyof BookPayload, Token<any>>>;

/**
 * Fills the booking's provider with what other modules ask of it and do for it. All else comes with the first booking
 * (`bindEngine.ts`, `bindEditor.ts`). What the payload leaves out stays without a binding.
 */
export const BookProviderFactory = {
  create(payload: Partial<BookPayload> = {}): Provider {
    const provider = Application.createProvider(BookConfig.provider);
    const load = () => lateScreens.load();
    bindLate(provider, IBookingTransactionServiceType, 'process', load);
    bindLate(provider, ICreateBookingTransactionUseCaseType, 'execute', load);
    bindLate(provider, ICheckoutUseCaseType, 'execute', load);
    bindLate(provider, IWaitForCheckoutUseCaseType, 'execute', load);
    bindLate(provider, IUpdateTipUseCaseType, 'execute', load);
    bindLate(provider, IBookActionUseCaseType, 'execute', load);
    provider.bind(IBookActionUseCaseType).withAction(BookAction);
    bindLate(provider, INavigateToBookAppointmentUseCaseType, 'execute', load);
    bindLate(provider, INavigateToNewCustomerUseCaseType, 'execute', load);
    bindLate(provider, IUpdateCalendarEventUseCaseType, 'execute', load);
    bindLateOptions(provider, IGetCurrencyCodeUseCaseType, undefined, load);
    bindLateOptions(provider, IGetDurationOptionsUseCaseType, [], load);
    bindLateOptions(provider, IGetTimeOptionsUseCaseType, [], load);
    bindLateOptions(provider, ISetDurationStepUseCaseType, undefined, load);
    for (const [key, type] of Object.entries(contracts)) {
      const reference = payload[key as keyof typeof contracts];
      if (reference) provider.bind<any>(type).withProxy(reference);
    }
    provider.forceUseSyncResolve();
    return provider;
  },
};
