import type { Hono } from 'hono';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { PaymentsRepository } from '#/Payment/Data/PaymentsRepository';
import type { IPaymentsEventsRepository, IPaymentsPayloadRepository } from '#/Payment/Data/types';
import { FindPaymentUseCase } from '#/Payment/Domain/Booking/FindPaymentUseCase';
import { GetPaymentSetupUseCase } from '#/Payment/Domain/Booking/GetPaymentSetupUseCase';
import { CompletePaymentUseCase, ReloadPaymethodSetupUseCase } from '#/Payment/Domain/Booking/paymentUseCases';
import { StartPaymentUseCase } from '#/Payment/Domain/Booking/StartPaymentUseCase';
import { PaymentMethodsService } from '#/Payment/Domain/Methods/PaymentMethodsService';
import { PaymentsService } from '#/Payment/Domain/PaymentsService';
import { PayUseCase } from '#/Payment/Domain/PayUseCase';
import type { ICoordinator } from '#/Payment/Domain/types';
import { signToken } from '#/Payment/Presentation/Forms/DirectDebit/signToken';
import { PaymentMethodsViewModel } from '#/Payment/Presentation/Methods/PaymentMethodsViewModel';
import type { PaymentSetup, ProviderResult } from '#/Payment/types';
import { stripe } from '#/Platform/Payment/fakes/stripe';
import type { StripeIntent } from '#/Platform/Payment/types';

const CARD = '4242 4242 4242 4242';
const ACCOUNT = {
  account_number: '12345678',
  bank_sort_code: '200000',
  account_holder_name: 'Anna Reed',
  post_code: 'E1 6AN',
  address: '14 Lamb Street',
};

/** The payments with the studio's stand-ins for the providers. */
export function createPayments(
  app: Hono,
  api: IAPIHTTPDataSource,
  configuration: IConfigurationRepository,
  localization: ILocalizationRepository,
  session: IAuthRepository,
) {
  const ask = async (path: string, data: object): Promise<any> => {
    const headers = { 'Content-Type': 'application/json' };
    const answer = await app.request(`/provider/${path}`, { method: 'POST', headers, body: JSON.stringify(data) });
    return answer.json();
  };
  jest
    .spyOn(stripe, 'retrieveIntent')
    .mockImplementation((client_secret): Promise<StripeIntent & { id: string }> =>
      ask('stripe/retrieve', { client_secret }),
    );

  const repository = new PaymentsRepository(api, configuration, localization, session, {
    getProfile: () => new Observable(''),
  });
  const payload = {
    getPaymentMethods: () => new Observable([]),
    getBookingTransactionId: () => new Observable(''),
  };
  const events = {
    getOnReloadPayment: () => new Observable(),
    sendDidPaymentEvent: () => {},
    sendPaymentErrorEvent: () => {},
  };
  const coordinator = {
    getIsSafari: () => false,
    loadScreens: async () => {},
  } as Partial<ICoordinator> as ICoordinator;
  const getSetup = new GetPaymentSetupUseCase(repository, { execute: () => 'lumet://stripe-redirect' });
  const methods = new PaymentMethodsService(
    repository,
    payload as Partial<IPaymentsPayloadRepository> as IPaymentsPayloadRepository,
    coordinator,
    getSetup,
  );
  const service = new PaymentsService(
    repository,
    events as Partial<IPaymentsEventsRepository> as IPaymentsEventsRepository,
    methods,
    session,
    new PayUseCase(methods, getSetup),
  );
  /** The provider's form, where the customer enters a card or a bank account, or confirms at the bank. */
  const submit = jest.fn(async ({ type, payload: { client_secret = '' } }: PaymentSetup): Promise<ProviderResult> => {
    if (type.startsWith('accesspaysuite')) return { type, token: signToken(ACCOUNT, client_secret) };
    const { id = client_secret, error } = type.startsWith('gocardless')
      ? await ask('gocardless/flows', { id: client_secret, answer: 'pay' })
      : await ask('stripe/confirm', { client_secret, card_number: CARD });
    if (error) throw new Error(error.message);
    return { type, token: id };
  });
  return {
    startPayment: new StartPaymentUseCase(repository, service, getSetup, coordinator),
    completePayment: new CompletePaymentUseCase(service),
    findPayment: new FindPaymentUseCase(getSetup),
    reloadPayment: new ReloadPaymethodSetupUseCase(service),
    submit,
    /** The payment methods, as the checkout shows them. */
    open: () => new PaymentMethodsViewModel(service, { execute: () => new Observable(false) }),
  };
}
