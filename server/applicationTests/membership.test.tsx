import { render, waitFor } from '@testing-library/react-native';
import { AppModuleComponentFactory } from '#/App/AppModuleComponentFactory';
import { AuthConfig, IAuthCoordinatorServiceType } from '#/Auth';
import { BookConfig } from '#/Book';
import { IBookingTransactionServiceType } from '#/Book/Domain/types';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import type { Token } from '#/Core/Frame/Container/types';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { IAuthRepositoryType } from '#/Core/Frame/Contracts/session';
import { getNavigationContainerRef } from '#/Core/Frame/Navigation/navigationContainer';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import { MembershipConfig } from '#/Membership';
import { ISubscribeMembershipUseCaseType } from '#/Membership/Domain/types';
import { ICancelMembershipScreenViewModelType } from '#/Membership/Presentation/Cancelling/types';
import { ICreditsScreenViewModelType } from '#/Membership/Presentation/Credits/types';
import { lateScreens } from '#/Membership/Presentation/lateScreens';
import { IMembershipScreenViewModelType } from '#/Membership/Presentation/Plan/types';
import { IGetUserUseCaseType, IMembershipCoordinatorServiceType } from '#/Membership/types';
import { network } from '#/Platform/Device/network';
import * as alert from '#/Platform/Display/alert';
import { files } from '#/Platform/Files/files';
import { links } from '#/Platform/Links/links';
import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { order, read } from '../testClient';

// The membership's classes as they are joined in the application, against the studio, between screens that are empty.

const app = createApp();
const frame = { x: 0, y: 0, width: 390, height: 844 };
const safeAreaProps = { initialMetrics: { frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } } };
const Blank = () => null;
const screens = [
  'account-settings',
  'membership',
  'membership-modal',
  'cancel-membership',
  'credits',
  'invite',
  'booking-process',
  'sign',
  'sign-modal',
].map((name) => ({ name, component: Blank }));

const get = <T,>(token: Token<T>, { provider } = MembershipConfig): T =>
  Application.providers.loadProvider(provider)!.resolveSync(token)!;
const routes = () =>
  getNavigationContainerRef()
    .value!.getRootState()!
    .routes.map(({ name }) => name);
const signIn = async (who: object) => fromCore(IAuthRepositoryType).setSID((await order(app, 'session', who)).sid);
let isAccountDown = false;
const getBookings = async () => (await read(app, 'requests?method=POST&path=booking_transactions')).length;

beforeAll(async () => {
  jest.useRealTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    if (isAccountDown && /\/user\?/.test(url as string)) return new Response('', { status: 500 });
    return app.request(url as string, init);
  });
  jest.spyOn(network, 'get').mockResolvedValue({ connected: true, type: 'wifi' });
  jest.spyOn(files, 'readText').mockRejectedValue(new Error('No such file'));
  jest.spyOn(files, 'writeText').mockResolvedValue();
  const settings = { api_url: 'http://localhost', namespace: 'client', application_token: APPLICATION_TOKEN };
  Application.updateState({ configuration: { application: { settings } } });
  AppModuleComponentFactory.create({ payload: { disable_auto_init: true } });
  fromCore(IConfigurationRepositoryType).setDefaultConfiguration();
  await fromCore(IConfigurationRepositoryType).loadConfiguration();
  await lateScreens.load();
  // The screens follow by themselves, as they do in the application.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

beforeEach(async () => {
  await order(app, 'reset');
  // What views leave to a later time would keep the process alive.
  jest.useFakeTimers();
  render(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigatorView screens={screens} />
    </NavigationWrapperView>,
  );
  jest.useRealTimers();
});

/** The customer pays with a promo code, and reads the last page. */
async function goThroughBooking(): Promise<void> {
  await waitFor(() => expect(routes()).toContain('booking-process'));
  const bookings = get(IBookingTransactionServiceType, BookConfig);
  const { id } = getNavigationContainerRef().value!.getCurrentRoute()!.params as { id: number };
  await bookings.applyPromoCode(id, 'FREE100');
  const booked = await bookings.continue({ id, choice_items: [], process_step: 'init' });
  expect(booked.process_step).toBe('finish');
  await bookings.continue({ id, choice_items: [], process_step: 'finish' });
}

test('who subscribes from the account is back there, without a booking or an offer above it', async () => {
  await signIn({ email: 'ben@lumet.test' });
  const offer = get(IMembershipCoordinatorServiceType).showMembership();
  await waitFor(() => expect(routes()).toEqual(['account-settings', 'membership-modal']));
  const subscribed = get(ISubscribeMembershipUseCaseType).execute();
  await goThroughBooking();
  await subscribed;
  expect(routes()).toEqual(['account-settings']);
  await expect(offer).resolves.toBe('account-settings');
});

test('who subscribes over a booking of the plan that they have not paid does not come back to that', async () => {
  await signIn({ email: 'ben@lumet.test' });
  void get(ISubscribeMembershipUseCaseType).execute();
  await waitFor(() => expect(routes()).toEqual(['account-settings', 'booking-process']));
  void get(IMembershipCoordinatorServiceType).showMembership();
  await waitFor(() => expect(routes()).toContain('membership-modal'));
  const subscribed = get(ISubscribeMembershipUseCaseType).execute();
  await waitFor(() => expect(routes().at(-1)).toBe('booking-process'));
  await goThroughBooking();
  await subscribed;
  expect(routes()).toEqual(['account-settings']);
});

describe('guests who subscribe where customers must sign in', () => {
  /** The sign-in has taken the place of all screens. */
  async function subscribe() {
    const configuration = fromCore(IConfigurationRepositoryType);
    configuration.update({ application: { settings: { require_login: true } } });
    await signIn({ guest: true });
    const onEnd = jest.fn();
    void get(IMembershipCoordinatorServiceType).showMembership().then(onEnd);
    await waitFor(() => expect(routes()).toContain('membership-modal'));
    const subscribed = get(ISubscribeMembershipUseCaseType).execute();
    await waitFor(() => expect(routes()).toEqual(['sign']));
    return { onEnd, subscribed, auth: get(IAuthCoordinatorServiceType, AuthConfig) };
  }

  test('come back to the offer when they close the sign-in', async () => {
    const { onEnd, subscribed, auth } = await subscribe();
    await auth.dismissAuth();
    await expect(subscribed).resolves.toEqual({});
    expect(routes()).toEqual(['account-settings', 'membership-modal']);
    expect(onEnd).not.toHaveBeenCalled();
  });

  test('buy nothing when they turn out to be members', async () => {
    const { onEnd, subscribed, auth } = await subscribe();
    await signIn({ email: 'anna@lumet.test' });
    await auth.navigateToFinish();
    await expect(subscribed).resolves.toMatchObject({ membership: { cancellation_requested: false } });
    expect(routes()).toEqual(['account-settings']);
    await waitFor(() => expect(onEnd).toHaveBeenCalledWith('account-settings'));
    expect(await getBookings()).toBe(0);
  });
});

test('who has paid nothing, and whose record can not be loaded then, buys once', async () => {
  const errors = jest.spyOn(console, 'error').mockImplementation();
  await signIn({ email: 'ben@lumet.test' });
  await get(IMembershipCoordinatorServiceType).navigateToMembership();
  const page = get(IMembershipScreenViewModelType);
  await waitFor(() =>
    expect(page.viewData).toMatchObject({ loading: false, details: { state: { type: 'purchase' } } }),
  );
  const bought = page.submit();
  await waitFor(() => expect(routes()).toContain('booking-process'));
  isAccountDown = true;
  await goThroughBooking();
  await bought;
  expect(routes()).toEqual(['account-settings', 'membership']);
  expect(page.viewData).toMatchObject({ error: '', details: { state: { type: 'purchase' } } });

  await waitFor(() => expect(errors).toHaveBeenCalled());
  isAccountDown = false;
  const bookings = await getBookings();
  await page.submit();
  expect(page.viewData).toMatchObject({ error: '', details: { state: { type: 'subscribed' } } });
  expect(await getBookings()).toBe(bookings);
  errors.mockRestore();
});

test('who leaves the payment, or whose booking the studio refuses, is back on the page, and no member', async () => {
  await signIn({ email: 'ben@lumet.test' });
  await get(IMembershipCoordinatorServiceType).navigateToMembership();
  const page = get(IMembershipScreenViewModelType);
  await waitFor(() => expect(page.viewData.loading).toBe(false));
  const left = page.submit();
  await waitFor(() => expect(routes()).toContain('booking-process'));
  const { id } = getNavigationContainerRef().value!.getCurrentRoute()!.params as { id: number };
  await get(IBookingTransactionServiceType, BookConfig).skip({ id, choice_items: [], process_step: 'checkout' });
  await left;
  const state = { type: 'purchase' };
  expect(page.viewData).toMatchObject({ loading: false, error: '', details: { state } });
  expect(routes()).toEqual(['account-settings', 'membership']);

  await order(app, 'rule', { path: 'booking_transactions', error: { code: 400, message: 'The club is full.' } });
  await page.submit();
  expect(page.viewData).toMatchObject({ loading: false, error: 'The club is full.', details: { state } });
  expect(routes()).toEqual(['account-settings', 'membership']);
});

test('who has joined on the website buys nothing, also when a load of their record that is under way fails', async () => {
  await signIn({ email: 'ben@lumet.test' });
  const account = get(IGetUserUseCaseType);
  await account.execute();
  const membership = { valid_to: 2_000_000_000, cancellation_requested: false };
  await order(app, 'record', { kind: 'user', id: 2, patch: { membership } });
  await order(app, 'rule', { path: 'booking_transactions', error: { code: 400, message: 'You are a member.' } });
  isAccountDown = true;
  const reload = account.execute(true).catch(() => (isAccountDown = false));
  await expect(get(ISubscribeMembershipUseCaseType).execute()).resolves.toEqual({ membership });
  await reload;
});

/** From the account, as far as the reasons. */
async function openCancelling() {
  await signIn({ email: 'anna@lumet.test' });
  await get(IMembershipCoordinatorServiceType).navigateToMembership();
  const page = get(IMembershipScreenViewModelType);
  await waitFor(() =>
    expect(page.viewData).toMatchObject({ loading: false, details: { state: { type: 'subscribed' } } }),
  );
  await page.submit();
  expect(routes()).toEqual(['account-settings', 'membership', 'cancel-membership']);
  const panel = get(ICancelMembershipScreenViewModelType);
  await waitFor(() => expect(panel.viewData.loading).toBe(false));
  return { page, panel };
}

test('who leaves is seen to have left, though the answer got lost', async () => {
  const { page, panel } = await openCancelling();
  panel.updateChoiceItems({ ...panel.viewData.choiceItems[0]!, value: 1 });
  await order(app, 'rule', { path: 'cancel_membership', drop: 'after' });
  await panel.confirm();
  expect(panel.viewData.error).not.toBe('');
  await waitFor(() => expect(page.viewData.details.state?.type).toBe('cancel'));
});

test('who leaves for a page that can not be opened reads so, and is seen to have left', async () => {
  const told: Array<string | undefined> = [];
  // The customer reads each alert, and closes it.
  jest.spyOn(alert, 'showAlert').mockImplementation(({ message, buttons }) => {
    told.push(message);
    buttons?.[0]?.onPress?.();
  });
  jest.spyOn(links, 'open').mockRejectedValue(new Error('Nothing opens this'));
  const { page, panel } = await openCancelling();
  await panel.confirm();
  expect(panel.viewData.error).toBe('Please select choice item!');
  expect(routes()).toContain('cancel-membership');

  panel.updateChoiceItems({ ...panel.viewData.choiceItems[1]!, value: 1 });
  await panel.confirm();
  expect(routes()).toEqual(['account-settings', 'membership']);
  expect(told).toEqual([expect.stringContaining('Your membership is cancelled.'), "Link can't be opened!"]);
  expect(page.viewData.details.state?.type).toBe('cancel');
});

test('credits tell why the invitations do not open', async () => {
  await signIn({ email: 'anna@lumet.test' });
  const page = get(ICreditsScreenViewModelType);
  await waitFor(() => expect(page.viewData).toMatchObject({ availableCreditsFormatted: '£12.50' }));
  await order(app, 'rule', { path: 'referral_stats', error: { code: 400, message: 'We are counting.' } });
  await page.getCredits();
  expect(page.viewData).toMatchObject({ loading: false, error: 'We are counting.' });
  expect(routes()).toEqual(['account-settings']);
});

test('credits know what joining the club has brought when the customer comes back to them', async () => {
  await signIn({ email: 'ben@lumet.test' });
  await get(IMembershipCoordinatorServiceType).navigateToCredits();
  const page = get(ICreditsScreenViewModelType);
  // An empty list would tell members that they have no credits, and should join the club.
  expect(page.viewData.creditActivities).toBeUndefined();
  await waitFor(() => expect(page.viewData.availableCreditsFormatted).toBe('£0.00'));
  await waitFor(() => expect(page.viewData.creditActivities).toEqual([]));
  const subscribed = get(ISubscribeMembershipUseCaseType).execute();
  const welcome = { user: 2, title: 'Welcome to the club', amount: 500, type: 'bonus', created_at: 1_800_000_000 };
  await order(app, 'record', { kind: 'credit', id: 99, patch: welcome });
  await goThroughBooking();
  await subscribed;
  await waitFor(() => expect(page.viewData.availableCreditsFormatted).toBe('£5.00'));
  await waitFor(() => expect(page.viewData.creditActivities).toMatchObject([{ title: welcome.title }]));
});

test('credits are loaded anew each time they are opened, also from another page above them', async () => {
  const service = get(IMembershipCoordinatorServiceType);
  await signIn({ email: 'anna@lumet.test' });
  await service.navigateToCredits();
  const { key } = getNavigationContainerRef().value!.getCurrentRoute()!;
  await service.navigateToInviteAndEarn();
  await service.navigateToCredits();
  expect(routes()).toEqual(['account-settings', 'invite', 'credits']);
  expect(getNavigationContainerRef().value!.getCurrentRoute()!.key).not.toBe(key);
});
