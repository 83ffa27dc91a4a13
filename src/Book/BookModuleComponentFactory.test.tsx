import { render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import '#/Core';
import { Application } from '#/Core/Frame/Application/Application';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import { asClass } from '#/Core/Frame/Container/asClass';
import { getInjectionRecord } from '#/Core/Frame/Container/injectable';
import type { Token } from '#/Core/Frame/Container/types';
import { SafeAreaProviderView } from '#/Core/Frame/Navigation/SafeAreaProviderView';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { liveCount } from '#/Core/Frame/Observables/ownership';
import { showAlert } from '#/Platform/Display/alert';
import { BookConfig } from './BookConfig';
import { BookModuleComponentFactory } from './BookModuleComponentFactory';
import { BookProviderFactory } from './BookProviderFactory';
import {
  IEventsServiceType,
  IGetCurrencyCodeUseCaseType,
  IGetDurationOptionsUseCaseType,
  IGetTimeOptionsUseCaseType,
  INavigateToBookAppointmentUseCaseType,
  INavigateToNewCustomerUseCaseType,
  ISetDurationStepUseCaseType,
  IUpdateCalendarEventUseCaseType,
} from './Domain/Appointment/types';
import { BookingTransactionService } from './Domain/Process/BookingTransactionService';
import {
  IBookingTransactionsRepositoryType,
  ICoordinatorServiceType,
  ICoordinatorType,
  IGetBookingTransactionUseCaseType,
  IProcessBookingTransactionType,
  ISaveBookingTransactionUseCaseType,
} from './index';
import { BookExternalScreens, BookScreens } from './Presentation/BookScreens';
import { MediaPlayerView } from './Presentation/MediaPlayerSlot';
import { PaymentMethodsComponent } from './Presentation/PaymentMethodsSlot';
import { bind } from './Presentation/screens';
import {
  IAuthorizeUseCaseType,
  IBookActionUseCaseType,
  IBookingTransactionServiceType,
  ICheckoutUseCaseType,
  IWaitForCheckoutUseCaseType,
  ICompletePaymentUseCaseType,
  IFindPaymentUseCaseType,
  ICreateBookingTransactionUseCaseType,
  IGetUserUseCaseType,
  IIsBookedUseCaseType,
  IResumeCheckoutsUseCaseType,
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
} from './types';

jest.mock('#/Platform/Display/alert', () => ({ showAlert: jest.fn() }));

/** What others do for the booking. */
const asked: Token<any>[] = [
  IStartPaymentUseCaseType,
  ICompletePaymentUseCaseType,
  IFindPaymentUseCaseType,
  IReloadPaymentUseCaseType,
  IUpdateOnBookingTransactionChangeType,
  IGetUserUseCaseType,
  ISaveAddressUseCaseType,
  ISavePhoneUseCaseType,
  IAuthorizeUseCaseType,
  INavigateToLicenseAgreementsUseCaseType,
  INavigateToPrivacyPolicyUseCaseType,
  INavigateToTipUseCaseType,
  IOnDidUpdateUseCaseType,
];

/** What it does for others. */
const offered: Token<any>[] = [
  IBookingTransactionServiceType,
  ICreateBookingTransactionUseCaseType,
  ICheckoutUseCaseType,
  IWaitForCheckoutUseCaseType,
  IIsBookedUseCaseType,
  IResumeCheckoutsUseCaseType,
  IUpdateTipUseCaseType,
  IBookActionUseCaseType,
  INavigateToBookAppointmentUseCaseType,
  INavigateToNewCustomerUseCaseType,
  IUpdateCalendarEventUseCaseType,
  IGetCurrencyCodeUseCaseType,
  IGetDurationOptionsUseCaseType,
  IGetTimeOptionsUseCaseType,
  ISetDurationStepUseCaseType,
];

const load = () => Application.providers.loadProvider(BookConfig.provider)!;

test('the late script brings all that its classes ask for, but for what other modules do', () => {
  const errors = jest.spyOn(console, 'error').mockImplementation();
  BookModuleComponentFactory.create();
  const provider = load();
  const own = () => provider.getRegistrations().filter(({ proxy }) => !proxy);
  expect(own().map(({ dependencyKey }) => dependencyKey)).toEqual(offered);
  const early = offered.map((type) => provider.resolveSync(type)!.constructor);

  bind(provider);
  const classes = new Map(own().map(({ dependencyKey: type }) => [type, provider.resolveSync(type)!.constructor]));
  const dependencies = [...classes.values()].flatMap((Class) => getInjectionRecord(Class)?.dependencies ?? []);
  expect(new Set(dependencies.filter((type) => !provider.getBinding(type)))).toEqual(new Set(asked));
  expect(offered.filter((type, index) => classes.get(type) === early[index])).toEqual([]);
  expect(provider.resolveSync(IBookingTransactionServiceType)).toBeInstanceOf(BookingTransactionService);
  expect(errors).not.toHaveBeenCalled();
});

test('a module that is registered later still does its part, and the server can order a booking by name', async () => {
  const account = { description: 'LateAccount' };
  BookModuleComponentFactory.create({ payload: { getUser: { provider: account, type: IGetUserUseCaseType } } });
  const provider = load();
  expect(asked.filter((type) => provider.getBinding(type))).toEqual([IGetUserUseCaseType]);
  expect(provider.resolveSync(IGetUserUseCaseType)).toBeUndefined();

  const getUser = { execute: async () => new Observable(null) };
  const factory = () => {
    const late = Application.createProvider(account);
    late.bind(IGetUserUseCaseType).with(() => asClass(getUser));
    return late;
  };
  Application.providers.setProvider(account, { factory });
  expect(provider.resolveSync(IGetUserUseCaseType)).toBe(getUser);
  expect(Application.providers.loadProviderByAction('book')).toBe(provider);
  await expect(provider.resolveByAction('book')).resolves.toHaveProperty('execute');
});

/** As before the first booking. */
const renewProvider = () =>
  Application.providers.set(BookConfig.provider, { factory: () => BookProviderFactory.create() });

test('the first call of another module brings the booking itself, which tells what it lacks', async () => {
  renewProvider();
  const updateTip = load().resolveSync(IUpdateTipUseCaseType)!;
  await expect(updateTip.execute({ id: 1, type: 'tip' })).rejects.toThrow(/transaction/i);
  const coordinator = load().resolveSync(ICoordinatorServiceType)!;
  await expect(coordinator.navigateToPrivacyPolicy()).rejects.toThrow('No privacy policy handler!');
});

test.each([
  ICoordinatorType,
  ICoordinatorServiceType,
  IBookingTransactionsRepositoryType,
  IGetBookingTransactionUseCaseType,
  ISaveBookingTransactionUseCaseType,
  IProcessBookingTransactionType,
])('a host can wait for $description before the first booking', async (type: Token<object>) => {
  renewProvider();
  await expect(load().resolve(type)).resolves.toBeInstanceOf(Object);
  renewProvider();
  await expect(load().resolveMany({ type })).resolves.toEqual([{ key: 'type', value: expect.any(Object) }]);
});

test('each host that creates the module hears of what is saved from then on', async () => {
  renewProvider();
  const told: string[] = [];
  const createAs = (host: string) => {
    const provider = { description: host };
    const onDidUpdate = { execute: () => void told.push(host) };
    setTestProvider({ provider, moduleName: host }, (own) =>
      own.bind(IOnDidUpdateUseCaseType).with(() => asClass(onDidUpdate)),
    );
    BookModuleComponentFactory.create({ payload: { onDidUpdate: { provider, type: IOnDidUpdateUseCaseType } } });
    return load().resolve(IEventsServiceType);
  };
  for (const host of ['calendar', 'reception']) {
    const events = await createAs(host);
    void events!.sendDidUpdateClientEvent({ id: 1 });
    await jest.runAllTimersAsync();
  }
  expect(told).toEqual(['calendar', 'reception']);
});

test('a host that gives one view anew keeps the other; its screens join those of the booking', () => {
  const name = (text: string) => () => <Text>{text}</Text>;
  const props = { transactionId: 7, onInit() {}, onStartLoading() {}, onEndLoading() {}, onError() {} };
  const views = () => (
    <>
      <PaymentMethodsComponent hidesCompleteButton {...props} />
      <MediaPlayerView value={{ id: '1', type: 'audio', url: '' }} />
    </>
  );
  expect(render(views()).toJSON()).toBeNull();
  const tip = { name: 'tip-modal', component: name('Tip') };
  BookModuleComponentFactory.create({
    payload: { PaymentMethodsComponent: name('Cards'), MediaPlayer: name('Player'), screens: [tip] },
  });
  BookModuleComponentFactory.create({ payload: { MediaPlayer: name('New player') } });
  screen.rerender(views());
  screen.getByText('Cards');
  screen.getByText('New player');
  expect(BookExternalScreens).toEqual([tip]);
  expect(BookScreens.some((known) => known.name === tip.name)).toBe(false);
});

test('the module alone tells why it can not open what the host has asked for, and leaves nothing behind', async () => {
  const Booking = BookModuleComponentFactory.create({ payload: { type: 'edit_booking_transaction' } });
  // No server hears of the screens.
  jest.spyOn(console, 'warn').mockImplementation();
  const message = 'No booking transaction params!';
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  const open = async () => {
    jest.mocked(showAlert).mockClear();
    const { unmount } = render(
      <SafeAreaProviderView initialMetrics={{ frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } }}>
        <Booking />
      </SafeAreaProviderView>,
    );
    await waitFor(() => expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ message })));
    unmount();
    return liveCount();
  };
  const first = await open();
  expect(await open()).toBe(first);
});
