import { Application } from '#/Core/Frame/Application/Application';
import { bindLate } from '#/Core/Frame/Container/bindLate';
import type { Provider } from '#/Core/Frame/Container/Provider';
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
  IFindPaymentUseCaseType,
  IGetUserUseCaseType,
  IIsBookedUseCaseType,
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
  INavigateToTipUseCaseType,
  IOnDidUpdateUseCaseType,
  IReloadPaymentUseCaseType,
  IResumeCheckoutsUseCaseType,
  ISaveAddressUseCaseType,
  ISavePhoneUseCaseType,
  IStartPaymentUseCaseType,
  IUpdateOnBookingTransactionChangeType,
  IUpdateTipUseCaseType,
  IWaitForCheckoutUseCaseType,
  type BookPayload,
} from './types';

/**
 * Fills the booking's provider with what other modules ask of it and do for it. All else comes with the first booking
 * (`bindEngine.ts`, `bindEditor.ts`). What the payload leaves out stays without a binding.
 */
export const BookProviderFactory = {
  create(payload: Partial<BookPayload> = {}): Provider {
    const provider = Application.createProvider(BookConfig.provider);
    const load = () => lateScreens.load();
    // Hosts may ask for any class that has a public name.
    provider.loadDependencies = load;
    bindLate(provider, IBookingTransactionServiceType, 'process', load);
    bindLate(provider, ICreateBookingTransactionUseCaseType, 'execute', load);
    bindLate(provider, ICheckoutUseCaseType, 'execute', load);
    bindLate(provider, IWaitForCheckoutUseCaseType, 'execute', load);
    bindLate(provider, IIsBookedUseCaseType, 'execute', load);
    bindLate(provider, IResumeCheckoutsUseCaseType, 'execute', load);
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
    bindGiven(provider, payload);
    provider.forceUseSyncResolve();
    return provider;
  },
};

/** What other modules do for the booking. */
function bindGiven(provider: Provider, payload: Partial<BookPayload>): void {
  provider.bind(IStartPaymentUseCaseType).withProxy(payload.startPayment);
  provider.bind(ICompletePaymentUseCaseType).withProxy(payload.completePayment);
  provider.bind(IFindPaymentUseCaseType).withProxy(payload.findPayment);
  provider.bind(IGetUserUseCaseType).withProxy(payload.getUser);
  provider.bind(INavigateToLicenseAgreementsUseCaseType).withProxy(payload.navigateToLicenseAgreements);
  provider.bind(INavigateToPrivacyPolicyUseCaseType).withProxy(payload.navigateToPrivacyPolicy);
  provider.bind(IUpdateOnBookingTransactionChangeType).withProxy(payload.updateOnBookingTransactionChange);
  provider.bind(ISaveAddressUseCaseType).withProxy(payload.saveAddressUseCase);
  provider.bind(ISavePhoneUseCaseType).withProxy(payload.savePhoneUseCase);
  provider.bind(INavigateToTipUseCaseType).withProxy(payload.navigateToTipUseCase);
  provider.bind(IOnDidUpdateUseCaseType).withProxy(payload.onDidUpdate);
  provider.bind(IReloadPaymentUseCaseType).withProxy(payload.reloadPaymentUseCase);
  provider.bind(IAuthorizeUseCaseType).withProxy(payload.authorize);
}
