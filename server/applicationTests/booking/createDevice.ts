import type { Hono } from 'hono';
import { AccountRepository } from '#/Account/Data/AccountRepository';
import type { IAccountConfigurationRepository } from '#/Account/Data/types';
import { SaveAddressUseCase } from '#/Account/Domain/Contacts/SaveAddressUseCase';
import { SavePhoneUseCase } from '#/Account/Domain/Contacts/SavePhoneUseCase';
import { GetUserUseCase } from '#/Account/Domain/User/GetUserUseCase';
import type { IBookRepository, IClientRepository } from '#/Book/Data/Appointment/types';
import { BookConfigurationRepository } from '#/Book/Data/BookConfigurationRepository';
import { BookingTransactionsRepository } from '#/Book/Data/Booking/BookingTransactionsRepository';
import { CheckoutNotes } from '#/Book/Data/Booking/CheckoutNotes';
import { ServicesRepository } from '#/Book/Data/Questions/ServicesRepository';
import type { IBookPayloadRepository } from '#/Book/Data/types';
import { CheckoutService } from '#/Book/Domain/Checkout/CheckoutService';
import { UnansweredCheckouts } from '#/Book/Domain/Checkout/UnansweredCheckouts';
import { CoordinatorService } from '#/Book/Domain/CoordinatorService';
import { UpdateTipUseCase } from '#/Book/Domain/ForModules/UpdateTipUseCase';
import { GetMembershipDetailsUseCase } from '#/Book/Domain/GetMembershipDetailsUseCase';
import { BookingTransactionService } from '#/Book/Domain/Process/BookingTransactionService';
import { ProcessContext } from '#/Book/Domain/Process/ProcessContext';
import type { ICoordinator } from '#/Book/Domain/types';
import { setPaymentMethods } from '#/Book/Presentation/PaymentMethodsSlot';
import type { AuthorizeOptions, ChoiceItem, Id } from '#/Book/types';
import { APIHTTPDataSource } from '#/Core/Data/Server/APIHTTPDataSource';
import { createTestSession } from '#/Core/Data/Session/testSession';
import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IDebugRepository } from '#/Core/Frame/Contracts/debug';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { ICoordinatorService as ICoreCoordinatorService, PopUpParams } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { APPLICATION_TOKEN } from '../../studio';
import { order } from '../../testClient';
import { createPayments } from './createPayments';

type Customer = { email: string } | { guest: true };

/** A customer's device: the application's own classes around a booking, joined as there. Screens are only noted. */
export async function createDevice(app: Hono, customer: Customer = { guest: true }) {
  setPaymentMethods(() => null);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => app.request(url as string, init));
  const session = createTestSession('');
  const api = new APIHTTPDataSource();
  api.setServerURL('http://localhost');
  api.setNamespace('client');
  api.setApplicationToken(APPLICATION_TOKEN);
  session.getSID().subscribe((sid) => api.setSID(sid));
  session.setSID((await order(app, 'session', customer)).sid);

  const tree = new Observable((await api.get<ConfigurationTree>({ path: 'configuration' })).data!);
  const configuration = { configuration: tree, getCountryCode: () => new Observable('gb') };
  const localization = {
    getLanguage: () => new Observable('en'),
    getLocale: () => new Observable('en_GB'),
    getComponentLocalization: () => new Observable({}),
  };
  const repositories = [
    configuration as unknown as IConfigurationRepository,
    localization as unknown as ILocalizationRepository,
  ] as const;

  /** What the customer sees besides the booking: the screens that open, what is told, and the form of the sign-in. */
  const seen = {
    routes: [] as string[],
    popUp: undefined as PopUpParams | undefined,
    error: undefined as PopUpParams | undefined,
    /** Which forms were offered last. */
    signIn: undefined as AuthorizeOptions | undefined,
    tip: undefined as ChoiceItem | undefined,
  };
  /** What the customer does when asked. */
  const behaviour = {
    signsInAs: '',
    acceptsMembership: true,
    canGoBack: true,
    isBookingOpen: true,
    onOpen: () => {},
    onSignIn: async () => {},
    onScreensBack: () => {},
  };
  let isSignOpen = false;
  const open = (route: string, id?: Id) => {
    seen.routes.push(id === undefined ? route : `${route} ${id}`);
    return route;
  };

  const coordinator = {
    onDismissBookingProcessListener: () => () => {},
    canGoBack: () => behaviour.canGoBack,
    isProcessShown: () => behaviour.isBookingOpen,
    isProcessOpen: () => behaviour.isBookingOpen,
    dismiss: () => open('back'),
    closeBookingTransaction: () => void open('back'),
    closeBookingProcess: () => void open('booking-closed'),
    navigateToBookingProcess: async (id) => {
      behaviour.onOpen();
      return open('booking-process', id);
    },
    navigateToMembership: async (id) => {
      coordinatorService.dismissMembership(id, behaviour.acceptsMembership);
      return open('membership-details', id);
    },
    getRootState: () => ({ screens: 'those of the booking' }),
    resetState: async (state) => {
      isSignOpen = false;
      open((state as { screens: string }).screens);
      behaviour.onScreensBack();
    },
  } as Partial<ICoordinator> as ICoordinator;
  const core = {
    showLoading: async () => '',
    hideLoading: () => '',
    hidePopUp: () => '',
    showError: async (error) => {
      seen.error = error;
      return '';
    },
    showPopUp: async (popUp) => {
      seen.popUp = popUp;
      return '';
    },
  } as Partial<ICoreCoordinatorService> as ICoreCoordinatorService;
  const signIn = async (username: string) => {
    const data = { username, password: 'Lumet-2024' };
    const answer = await api.post<{ session: { sid: string } }>({ path: 'login', data });
    session.setSID(answer.data!.session.sid);
  };
  const authorize = {
    getIsShowedAuthorized: () => isSignOpen,
    beginAsGuest: async () => {},
    execute: async (onDismiss: () => unknown, onFinish: () => unknown, options?: AuthorizeOptions) => {
      seen.signIn = options;
      isSignOpen = true;
      open('sign');
      await behaviour.onSignIn();
      if (!behaviour.signsInAs) return onDismiss();
      await signIn(behaviour.signsInAs);
      return onFinish();
    },
  };

  const account = new AccountRepository(api, {} as IAccountConfigurationRepository, repositories[0], session);
  const payments = createPayments(app, api, ...repositories, session);
  const getUser = new GetUserUseCase(account);
  /** The module for tips. */
  const navigateToTip = {
    execute: async ({ choice }: { choice: ChoiceItem }) => {
      seen.tip = choice;
      return open('tip-modal');
    },
  };
  const notes = new CheckoutNotes(new StorageDataSource());
  const bookings = new BookingTransactionsRepository(api, repositories[0], session, repositories[1], notes);
  const coordinatorService = new CoordinatorService(
    coordinator,
    {} as IBookPayloadRepository,
    bookings,
    core,
    new GetMembershipDetailsUseCase(bookings),
    {} as IBookRepository,
    {} as IClientRepository,
    {} as IDebugRepository,
    getUser,
    undefined,
    undefined,
    navigateToTip,
  );
  const unanswered = new UnansweredCheckouts(bookings, notes, session, getUser, payments.findPayment);
  const checkouts = new CheckoutService(bookings, notes, unanswered, session, getUser);
  const context = new ProcessContext(
    coordinatorService,
    core,
    bookings,
    new ServicesRepository(api, repositories[1], { getProfile: () => new Observable('') }),
    repositories[0],
    checkouts,
    payments.startPayment,
    payments.completePayment,
    getUser,
    new SaveAddressUseCase(account),
    new SavePhoneUseCase(account),
    navigateToTip,
    payments.reloadPayment,
    authorize,
  );
  const service = new BookingTransactionService(context, new BookConfigurationRepository(...repositories), session);
  const updateTip = new UpdateTipUseCase(service);
  return {
    api,
    service,
    bookings,
    checkouts,
    coordinatorService,
    updateTip,
    payments,
    session,
    seen,
    behaviour,
    signIn,
  };
}

export type Device = Awaited<ReturnType<typeof createDevice>>;

/** The button of a pop-up. */
export const press = (popUp?: PopUpParams): unknown => popUp!.interactions![0]!.onPress!();
