import type { ChoiceItem, Id } from '#/Book/types';
import { IAnalyticsDataSourceType } from '#/Core/Data/Analytics/types';
import { ISendDidDismissEventUseCaseType } from '#/Core/Data/Events/types';
import { CacheDataSource } from '#/Core/Data/Storage/CacheDataSource';
import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import { asClass } from '#/Core/Frame/Container/asClass';
import { Provider } from '#/Core/Frame/Container/Provider';
import { ProvidersMap } from '#/Core/Frame/Container/ProvidersMap';
import type { Token } from '#/Core/Frame/Container/types';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { IDebugRepositoryType } from '#/Core/Frame/Contracts/debug';
import { IEventsDataSourceType } from '#/Core/Frame/Contracts/events';
import { IPayloadRepositoryType } from '#/Core/Frame/Contracts/payload';
import { IAPIHTTPDataSourceType } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType } from '#/Core/Frame/Contracts/session';
import { IStorageDataSourceType } from '#/Core/Frame/Contracts/storage';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { release } from '#/Core/Frame/Observables/ownership';
import { PayloadRepository } from '#/Core/Frame/State/PayloadRepository';
import { network } from '#/Platform/Device/network';
import { keyValueStorage } from '#/Platform/Storage/fakes/keyValueStorage';
import { bindTips } from '#/Tip/bindTips';
import { TipPayloadRepository } from '#/Tip/Data/TipPayloadRepository';
import { ITipPayloadRepositoryType } from '#/Tip/Data/types';
import { NavigateToTipUseCase } from '#/Tip/Domain/NavigateToTipUseCase';
import { ICoordinatorType, type ICoordinator } from '#/Tip/Domain/types';
import {
  IRootScreenViewModelType,
  IStatusScreenViewModelType,
  ITipModalScreenViewModelType,
  ITipScreenViewModelType,
  type IOpeningViewModel,
} from '#/Tip/Presentation/types';
import { TipConfig } from '#/Tip/TipConfig';
import { INavigateToTipUseCaseType, IUpdateTipUseCaseType, type TipOpening } from '#/Tip/types';
import { order, read } from '../testClient';
import { BookingScreen } from './booking/BookingScreen';
import { createDevice, type Device } from './booking/createDevice';
import { openStudio } from './booking/openStudio';

const TENTH = '10 %';
const OWN = 'Another amount';

const app = openStudio();
const count = async (path: string, method = 'POST') =>
  (await read(app, `requests?path=${path}&method=${method}`)).length;
const countTips = () => count('bookings/*/tip');
/** When the studio is no longer at work at a tip that it has not answered. */
const waitTwoMinutes = () => jest.setSystemTime(Date.now() + 120_000);

/** The module's own classes, around which only the navigation is played: it notes the page that is open. */
function installTips(device: Device) {
  const provider = new Provider(new ProvidersMap(), TipConfig.provider);
  bindTips(provider);
  provider.bind(ITipPayloadRepositoryType).with(() => TipPayloadRepository);
  provider.bind(INavigateToTipUseCaseType).with(() => NavigateToTipUseCase);
  const seen = {
    page: '',
    events: [] as string[],
    isStatusBroken: false,
    handedBack: undefined as Promise<unknown> | undefined,
  };
  const show = async (page: string) => (seen.page = page);
  const coordinator: Partial<ICoordinator> = {
    showToTip: () => show('empty'),
    navigateToTip: () => show('options'),
    navigateToStatus: async () => {
      if (seen.isStatusBroken) throw new Error('Route tip-status is not loaded!');
      return show('status');
    },
    dismissTip: () => void (seen.page = ''),
  };
  const payloads = new PayloadRepository(new CacheDataSource());
  const note = async (_module: string, event: string) => void seen.events.push(event);
  const others: Array<[Token<any>, object]> = [
    [ICoordinatorType, coordinator],
    [IUpdateTipUseCaseType, { execute: (tip: ChoiceItem) => (seen.handedBack = device.updateTip.execute(tip)) }],
    [IAPIHTTPDataSourceType, device.api],
    [IAuthRepositoryType, device.session],
    [IPayloadRepositoryType, payloads],
    [IStorageDataSourceType, new StorageDataSource()],
    [IConfigurationRepositoryType, { configuration: new Observable({}) }],
    [IDebugRepositoryType, { send: () => {} }],
    [IEventsDataSourceType, { sendEvent: () => {} }],
    [IAnalyticsDataSourceType, { sendEvent: note }],
    [ISendDidDismissEventUseCaseType, { execute: () => {} }],
  ];
  for (const [type, value] of others) provider.bind(type).with(() => asClass(value));
  const resolve = <T>(type: Token<T>): T => provider.resolveSync(type)!;

  /** What React makes for a view that holds the tip's screens, and for these. */
  const mount = (type: Token<IOpeningViewModel>) => {
    const root = resolve(type);
    const options = resolve(ITipScreenViewModelType);
    const status = resolve(IStatusScreenViewModelType);
    for (const page of [options, status]) page.follow(root.open);
    return {
      root,
      options,
      status,
      load: root.load,
      choose(title: string, amount?: number | string) {
        const chosen = options.viewData.tipOptions!.choice_items!.map((option) => ({
          ...option,
          value: option.title === title ? 1 : 0,
          ...(amount && { choice_items: option.choice_items?.map((item) => ({ ...item, value: amount })) }),
        }));
        options.onChange(chosen);
      },
      press: async (text: string) => {
        const { interactions } = (root.open.isAtStatus ? status : options).viewData;
        await interactions.find((button) => button.text === text)!.onPress!();
      },
      get outcome() {
        return status.viewData.tipOptions?.customize;
      },
    };
  };
  const changePayload = (change: TipOpening) =>
    payloads.updatePayload(TipConfig.moduleName, { ...payloads.getPayload(TipConfig.moduleName).value, ...change });
  let modal: ReturnType<typeof mount> | undefined;
  return {
    seen,
    /** As the host does, below whatever is open. */
    changePayload,
    /** In a place of the host. */
    place(opening: TipOpening) {
      changePayload(opening);
      return mount(IRootScreenViewModelType);
    },
    async open(opening: TipOpening) {
      if (modal) release(modal.root);
      await resolve(INavigateToTipUseCaseType).execute(opening);
      modal = mount(ITipModalScreenViewModelType);
    },
    async start(opening: TipOpening) {
      await this.open(opening);
      await modal!.load();
    },
    get options() {
      return modal!.options;
    },
    get status() {
      return modal!.status;
    },
    get outcome() {
      return modal!.outcome;
    },
    load: () => modal!.load(),
    choose: (title: string, amount?: number | string) => modal!.choose(title, amount),
    press: (text: string) => modal!.press(text),
  };
}

let device: Device;
let tips: ReturnType<typeof installTips>;
beforeEach(async () => {
  keyValueStorage.reset();
  device = await createDevice(app, { email: 'anna@lumet.test' });
  tips = installTips(device);
});

test('a tip is chosen, sent once however often it is pressed, and thanked for', async () => {
  await tips.start({ booking_id: 9001, integrated: true });
  tips.choose(TENTH);
  await Promise.all([tips.press('SEND TIP'), tips.press('SEND TIP')]);
  expect([tips.seen.page, await countTips()]).toEqual(['status', 1]);
  expect(tips.outcome).toMatchObject({ status: 'success', status_message: 'Thank you! They will be glad.' });
  expect(tips.seen.events).toEqual(['tip_amount_selected', 'tip_submitted', 'did_tip', 'tip_success']);
  await tips.press('CONTINUE');
  expect([tips.seen.page, tips.seen.events.at(-1)]).toEqual(['', 'did_finish_tipping']);
});

test('a refused amount is sent again as it is, or changed on the way back', async () => {
  await tips.start({ booking_id: 9001 });
  await order(app, 'rule', { path: 'bookings/*/tip', error: { code: 400, message: 'Not today.' } });
  tips.choose(OWN, 50);
  await tips.press('SEND TIP');
  expect(tips.outcome).toMatchObject({ status: 'error', status_message: 'Not today.' });
  tips.status.onDismiss();
  expect(tips.seen.page).toBe('options');
  tips.choose(OWN, 500);
  await tips.press('SEND TIP');
  expect(tips.options.viewData.tipOptions!.choice_items!.at(-1)!.choice_items).toMatchObject([
    { value: 500, error: 'A tip is at most £100.' },
  ]);
  tips.choose(OWN, '1.2.3');
  await tips.press('SEND TIP');
  expect(await countTips()).toBe(1);
  tips.choose(OWN, 20);
  await tips.press('TRY AGAIN');
  expect([tips.seen.page, tips.outcome?.status, await countTips()]).toEqual(['status', 'success', 2]);
});

test.each([
  ['before', 2],
  ['after', 1],
])('a tip whose connection breaks %s it is taken is paid once', async (drop, posts) => {
  await tips.start({ booking_id: 9001 });
  tips.choose(TENTH);
  await order(app, 'rule', { path: 'bookings/*/tip', drop });
  await tips.press('SEND TIP');
  expect(tips.outcome?.status).toBe('error');
  // As long as nobody can tell, nothing goes out.
  await order(app, 'rule', { path: 'bookings/*/tip_choice', drop: 'before' });
  await tips.press('TRY AGAIN');
  expect([tips.outcome?.status, await countTips()]).toEqual(['error', 1]);
  waitTwoMinutes();
  await tips.press('TRY AGAIN');
  expect([tips.outcome?.status, await countTips()]).toEqual(['success', posts]);
});

test('a tip that was sent without a network goes out as soon as there is one', async () => {
  await tips.start({ booking_id: 9001 });
  tips.choose(TENTH);
  jest.spyOn(network, 'get').mockResolvedValueOnce({ connected: false, type: 'none' });
  await tips.press('SEND TIP');
  expect(tips.outcome).toMatchObject({ status: 'error', status_message: 'Connection error' });
  await tips.press('TRY AGAIN');
  expect([tips.outcome?.status, await countTips()]).toEqual(['success', 1]);
});

/** Tips a booking that has a tip twice more. Of the second, £20, the request or its answer gets lost. */
async function loseFurtherTip(drop: string): Promise<void> {
  await tips.start({ booking_id: 9002 });
  expect([tips.seen.page, tips.outcome?.can_add_tip]).toEqual(['status', true]);
  await tips.status.addTip();
  tips.choose(TENTH);
  await tips.press('SEND TIP');
  await tips.status.addTip();
  tips.choose(OWN, 20);
  await order(app, 'rule', { path: 'bookings/*/tip', drop });
  await tips.press('SEND TIP');
}

test.each([
  ['before', 3],
  ['after', 2],
])('so is a further tip, though the booking has one already: %s', async (drop, posts) => {
  await loseFurtherTip(drop);
  waitTwoMinutes();
  await tips.press('TRY AGAIN');
  expect([tips.outcome?.status, await countTips()]).toEqual(['success', posts]);
});

test.each([
  ['before', 'Thank you! They will be glad.', 3],
  ['after', 'Your earlier tip has arrived after all: £20', 2],
])('a customer who then picks another amount reads what was paid: %s', async (drop, message, posts) => {
  await loseFurtherTip(drop);
  waitTwoMinutes();
  tips.status.onDismiss();
  tips.choose(TENTH);
  await tips.press('SEND TIP');
  expect([tips.outcome, await countTips()]).toMatchObject([{ status: 'success', status_message: message }, posts]);
});

test.each<[string, () => Promise<void>]>([
  ['on the page that sent it', async () => {}],
  [
    'after a start, or in another window',
    async () => {
      tips = installTips(device);
      await tips.start({ booking_id: 9002 });
      await tips.status.addTip();
    },
  ],
  ['once the clock was put right', async () => jest.setSystemTime(Date.now() - 3_600_000)],
])('nothing is sent while the studio may still be taking the last tip: %s', async (_, goOn) => {
  const tellsNothing = { status: 'error', status_message: expect.stringMatching(/^We can't tell yet/) };
  await loseFurtherTip('before');
  expect(tips.outcome).toMatchObject(tellsNothing);
  await goOn();
  const send = async (amount: number) => {
    tips.choose(OWN, amount);
    await tips.options.viewData.interactions.at(-1)!.onPress!();
  };
  await send(20);
  // Another amount is no other intent.
  await send(30);
  expect([tips.outcome, await countTips()]).toMatchObject([tellsNothing, 2]);
  waitTwoMinutes();
  await send(30);
  expect([tips.outcome?.status, await countTips()]).toEqual(['success', 3]);
});

test('a clock that was put right since keeps nobody from reading that the last tip is lost', async () => {
  await loseFurtherTip('before');
  jest.setSystemTime(Date.now() - 3_600_000);
  await tips.start({ booking_id: 9002 });
  waitTwoMinutes();
  await tips.start({ booking_id: 9002 });
  expect(tips.outcome?.status_message).toBe('Your last tip has not arrived.');
});

test('a tip that the studio has taken late is told, and not paid again', async () => {
  await loseFurtherTip('before');
  const [own] = tips.options.viewData.tipOptions!.choice_items!.filter(({ title }) => title === OWN);
  await device.api.post({ path: 'bookings/9002/tip', data: { choice_items: [own] } });
  await tips.press('TRY AGAIN');
  expect([tips.outcome, await countTips()]).toMatchObject([
    { status: 'success', status_message: 'Thank you! They will be glad.' },
    3,
  ]);
  // The next one is another intent, also of the same amount.
  await tips.status.addTip();
  await tips.press('SEND TIP');
  expect(await countTips()).toBe(4);
});

test.each(['before', 'after'])('of two equal tips in a row nobody knows which one was lost: %s', async (drop) => {
  await tips.start({ booking_id: 9002 });
  const giveTenth = async () => {
    await tips.status.addTip();
    tips.choose(TENTH);
    await tips.press('SEND TIP');
  };
  await giveTenth();
  await order(app, 'rule', { path: 'bookings/*/tip', drop });
  await giveTenth();
  waitTwoMinutes();
  await tips.press('TRY AGAIN');
  expect([tips.outcome, await countTips()]).toMatchObject([
    { status: 'error', status_message: expect.stringMatching(/^We can't tell whether your last tip has arrived/) },
    2,
  ]);
  // It is the customer's own decision by now.
  await tips.press('TRY AGAIN');
  expect([tips.outcome?.status, await countTips()]).toEqual(['success', 3]);
});

test.each([
  [20, 'Your last tip has not arrived.'],
  [5, expect.stringMatching(/^We can't tell/)],
])('the thanks for an earlier tip are none for one of £%d that was lost', async (amount, told) => {
  await tips.start({ booking_id: 9002 });
  await tips.status.addTip();
  tips.choose(OWN, 5);
  await tips.press('SEND TIP');
  await tips.status.addTip();
  tips.choose(OWN, amount);
  await order(app, 'rule', { path: 'bookings/*/tip', drop: 'before' });
  await tips.press('SEND TIP');
  waitTwoMinutes();
  await tips.start({ booking_id: 9002 });
  expect(tips.outcome).toMatchObject({ status: 'success', status_message: told, can_add_tip: true });
});

test('a tip that the browser has sent twice by itself is thanked for', async () => {
  await tips.start({ booking_id: 9001 });
  tips.choose(TENTH);
  const choice_items = [{ id: tips.options.viewData.tipOptions!.choice_items![0]!.id, value: 1 }];
  await device.api.post({ path: 'bookings/9001/tip', data: { choice_items } });
  await tips.press('SEND TIP');
  expect(tips.outcome).toMatchObject({ status: 'success', status_message: 'Thank you! They will be glad.' });
});

test('while a tip is on its way no other one can be sent', async () => {
  await tips.start({ booking_id: 9002 });
  await tips.status.addTip();
  tips.choose(TENTH);
  await order(app, 'rule', { path: 'bookings/*/tip', error: { code: 400, message: 'Not today.' } });
  await tips.press('SEND TIP');
  await order(app, 'rule', { path: 'bookings/*/tip', delay: 50 });
  const sent = tips.press('TRY AGAIN');
  // Out of the tip, and not back to its options.
  tips.status.onDismiss();
  expect(tips.seen.page).toBe('');
  await tips.start({ booking_id: 9002 });
  expect(tips.outcome).toMatchObject({ tipped: true, status_message: 'Thank you! They will be glad.' });
  await sent;
  expect(await countTips()).toBe(2);
});

test('a tip that was taken is not offered again, though its thanks can not be shown', async () => {
  await tips.start({ booking_id: 9001 });
  tips.choose(TENTH);
  tips.seen.isStatusBroken = true;
  await tips.press('SEND TIP');
  expect(tips.options.viewData).toMatchObject({ error: 'Route tip-status is not loaded!', interactions: [] });
  expect([tips.seen.events.includes('tip_failed'), await countTips()]).toEqual([false, 1]);
});

test('the tip that was opened last stays, whatever comes late', async () => {
  await order(app, 'rule', { path: 'bookings/9001/tip_choice', delay: 300 });
  await tips.open({ booking_id: 9001 });
  await Promise.all([tips.load(), tips.start({ booking_id: 9002 })]);
  expect([tips.seen.page, tips.outcome?.tipped]).toEqual(['status', true]);

  await tips.start({ booking_id: 9001 });
  tips.choose(TENTH);
  await order(app, 'rule', { path: 'bookings/9001/tip', delay: 300, status: 500 });
  await Promise.all([tips.press('SEND TIP'), tips.start({ booking_id: 9002 })]);
  expect(tips.outcome).toMatchObject({ tipped: true, status: 'success' });
});

test('a tip that a host has placed stays that of its booking while another one is open', async () => {
  const placed = tips.place({ booking_id: 9001 });
  await placed.load();
  placed.choose(TENTH);
  await tips.start({ booking_id: 9002 });
  await tips.status.addTip();
  tips.choose(OWN, 20);
  expect([placed.outcome?.tipped, tips.outcome?.can_add_tip]).toEqual([false, true]);
  await placed.press('SEND TIP');
  expect([placed.outcome?.status, tips.outcome?.tipped]).toEqual(['success', false]);
  // The host's own stays below the one that is closed.
  tips.status.onDismiss();
  expect([tips.seen.page, await count('bookings/9001/tip'), await countTips()]).toEqual(['', 1, 1]);
});

test('a host that thanks by itself gets the customer back as soon as the tip is given', async () => {
  await tips.start({ booking_id: 9001, show_success_page: true });
  tips.choose(TENTH);
  await tips.press('SEND TIP');
  expect([tips.seen.page, tips.seen.events.at(-1)]).toEqual(['', 'did_finish_tipping']);
});

test('the booking is paid whose tip is on screen', async () => {
  await tips.start({ booking_id: 9001 });
  tips.choose(TENTH);
  tips.changePayload({ booking_id: 9002 });
  await tips.press('SEND TIP');
  expect([tips.outcome?.status, await count('bookings/9001/tip')]).toEqual(['success', 1]);
});

test('what could not be opened is opened anew', async () => {
  await tips.start({});
  expect([tips.seen.page, tips.outcome?.status_message]).toEqual(['status', 'Missing tip params!']);
  await order(app, 'rule', { path: 'bookings/*/tip_choice', error: { code: 400, message: 'Not now.' } });
  await tips.start({ booking_id: 9001 });
  expect(tips.outcome?.status_message).toBe('Not now.');
  await tips.press('TRY AGAIN');
  expect([tips.seen.page, tips.options.viewData.tipOptions?.id]).toEqual(['options', 10162]);
});

test('a booking gets its own tip back, and never that of another one', async () => {
  const screen = await BookingScreen.book(device, 101);
  await screen.nextTo('checkout');
  const choice = (await screen.openTip()) as TipOpening['choice'];
  await tips.start({ choice, integrated: false, show_success_page: false });
  tips.choose(TENTH);
  await tips.press('ADD TIP');
  await tips.seen.handedBack;
  await screen.next();
  expect([tips.seen.page, await countTips()]).toEqual(['', 0]);
  expect(screen.shown.transaction?.price?.price_breakdown).toContainEqual({ type: 'tip', name: 'Tip', value: '£4.80' });

  const saves = await count('booking_transactions/*');
  await tips.start({ booking_id: 9001, integrated: true });
  tips.choose(OWN, 5);
  await tips.press('SEND TIP');
  await tips.press('CONTINUE');
  expect([await countTips(), await count('booking_transactions/*')]).toEqual([1, saves]);
});

test('a booking gets its tip back also when another one was opened meanwhile', async () => {
  const book = async () => {
    const screen = await BookingScreen.book(device, 101);
    return screen.nextTo('checkout');
  };
  const screen = await book();
  const choice = (await screen.openTip()) as TipOpening['choice'];
  const { id } = screen.shown.transaction!;
  await tips.start({ choice });
  const other = await book();
  tips.choose(TENTH);
  await tips.press('ADD TIP');
  await tips.seen.handedBack;
  const readTotal = async (booking: Id) =>
    (await device.bookings.getBookingTransaction(booking, true)).value.price?.price_breakdown?.at(-1)?.value;
  expect([await readTotal(id), await readTotal(other.shown.transaction!.id), other.total]).toEqual([
    '£52.80',
    '£48.00',
    '£48.00',
  ]);
});
