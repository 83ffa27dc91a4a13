import type { IDebugRepository } from '#/Core/Frame/Contracts/debug';
import type { ICoordinatorService as ICoreCoordinatorService, PopUpParams } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { release } from '#/Core/Frame/Observables/ownership';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import type {
  BookAppointment,
  CalendarEvent,
  Client,
  IBookRepository,
  IClientRepository,
} from '../Data/Appointment/types';
import type { IBookingTransactionsRepository, IBookPayloadRepository } from '../Data/types';
import type { BookingTransaction, BookPayloadType, Id, User } from '../types';
import { CoordinatorService } from './CoordinatorService';
import type { BookingProcessExit, ICoordinator, IGetMembershipDetailsUseCase, MembershipDetailsState } from './types';

/** A booking at "configurator". `steps` tells what is opened and sent, in order. */
function setUp(type = 'booking_process', transaction: Partial<BookingTransaction> | null = { id: 7 }) {
  const steps: string[] = [];
  const step = (name: string) => void steps.push(name);
  const state = {
    isFromBooking: false,
    isListening: true,
    userFailure: undefined as Error | undefined,
    jobId: '' as Id,
    getEvent: async (id: Id) => ({ id }) as CalendarEvent,
  };
  const details = new Observable<MembershipDetailsState>({ loading: false, data: null });
  let leave: (exit: BookingProcessExit) => void = () => undefined;
  let popUp: PopUpParams = {};
  const coordinator = {
    navigate: async (route: string, params: object) => step(`open ${route} ${JSON.stringify(params)}`),
    navigateToBookingProcess: async (id?: Id) => step(`process ${id}`),
    navigateToBookingTransaction: async (id: Id, position: string) => step(`${position} ${id}`),
    navigateToMembership: async (id: Id) => step(`offer ${id}`),
    navigateToBookAppointment: async () => step(`appointment ${JSON.stringify(form.value)}`),
    navigateToClientDetails: async (reset?: boolean) => step(`customer ${client} ${reset}`),
    navigateToNewClient: async (reset?: boolean) => step(`find a customer ${reset}`),
    dismiss: () => step('back'),
    closeBookingTransaction: (id: Id) => step(`close ${id}`),
    getCurrentRoute: () => 'here',
    getIsPrevRouteBooking: () => state.isFromBooking,
    onDismissBookingProcessListener: (callback: typeof leave) => {
      leave = callback;
      return () => (state.isListening = false);
    },
  } as unknown as ICoordinator;
  const payload = {
    getType: () => new Observable(type as BookPayloadType),
    getBookingTransactionId: () => new Observable(transaction?.id ?? ''),
    getBookingTransactionValue: () => new Observable(transaction),
    getJobId: () => new Observable(state.jobId),
  } as IBookPayloadRepository;
  let form = new Observable<BookAppointment>({ comment: 'of the last one' });
  const open = (appointment: BookAppointment = {}) => (form = new Observable(appointment));
  const appointments = {
    getForm: () => form,
    setNewBookAppointment: open,
    getCalendarEvent: (id: Id) => state.getEvent(id),
    setCalendarEventAsBookAppointment: async ({ id }: CalendarEvent) => open({ id }),
  } as unknown as IBookRepository;
  let client = 'of the last one';
  const clients = {
    setNewClientDetails: () => (client = 'empty'),
    setClientDetails: ({ name }: Client) => (client = name!),
  } as unknown as IClientRepository;
  const debug: IDebugRepository = { send: (record) => record };
  const held = new Observable({ id: 7, state: { position: 'configurator', title: 'It is booked.' } });
  const repository = {
    getBookingTransaction: async (id: Id, force?: boolean) => {
      if (force) step(`load ${id}`);
      return held;
    },
    saveBookingTransaction: async ({ id }: BookingTransaction) => {
      step(`save ${id}`);
      return held;
    },
    getSuccessAlertLocalization: () => ({ title: 'Success', ok: 'Ok' }),
  } as unknown as IBookingTransactionsRepository;
  const core = {
    showPopUp: async (shown: PopUpParams) => void (popUp = shown),
    hidePopUp: () => step('hide'),
  } as unknown as ICoreCoordinatorService;
  const getDetails: IGetMembershipDetailsUseCase = { execute: () => details };
  const getUser = {
    execute: async () => {
      if (state.userFailure) throw state.userFailure;
      return new Observable<User | null>(null);
    },
  };
  const service = new CoordinatorService(
    coordinator,
    payload,
    repository,
    core,
    getDetails,
    appointments,
    clients,
    debug,
    getUser,
  );
  return {
    service,
    appointments,
    steps,
    step,
    state,
    details,
    leave: (exit: BookingProcessExit) => leave(exit),
    popUp: () => popUp,
  };
}

test.each<[string, Partial<BookingTransaction> | null, string[]]>([
  ['booking_process', { id: 7 }, []],
  ['booking_transaction', { id: 7 }, ['load 7', 'configurator 7']],
  ['edit_booking_transaction', { id: 7 }, ['save 7', 'load 7', 'configurator 7']],
  ['edit_booking_transaction', null, ['No booking transaction params!']],
  ['appointment', null, ['appointment {}']],
  ['customer', null, ['customer empty true']],
  ['new_customer', null, ['find a customer true']],
  ['constructor', null, []],
])('a host that asks for %s with %j sees %j', async (type, transaction, expected) => {
  const { service, steps } = setUp(type, transaction);
  await service.init().catch(({ message }: Error) => steps.push(message));
  expect(steps).toEqual(expected);
});

describe('the appointment of a job', () => {
  test('comes into the editor that is open already', async () => {
    const { service, appointments, state, steps } = setUp('appointment');
    state.jobId = 9101;
    await expect(service.init()).resolves.toBe('appointment');
    expect(steps).toEqual(['appointment {}']);
    expect(appointments.getForm().value).toEqual({ id: 9101 });
  });

  test('stays out of one that the staff has opened meanwhile, and fails with its message', async () => {
    const { service, appointments, state } = setUp('appointment');
    state.jobId = 9101;
    state.getEvent = async (id) => {
      await service.navigateToBookAppointment({ comment: 'Another one' });
      return { id } as CalendarEvent;
    };
    await service.init();
    expect(appointments.getForm().value).toEqual({ comment: 'Another one' });
    state.getEvent = () => Promise.reject(new Error('Calendar event is not found!'));
    await expect(service.init()).rejects.toThrow('Calendar event is not found!');
  });

  test.each([
    ['appointment', 'closes', 'back'],
    ['customer', 'leaves the form of a customer open', 'customer empty true'],
  ])('of a host that asks for the %s %s when it could not be loaded', async (type, _, last) => {
    const { service, state, steps } = setUp(type);
    state.jobId = 9101;
    state.getEvent = () => Promise.reject(new Error('Offline'));
    await service.init().catch(() => undefined);
    service.closeEmptyJob();
    expect(steps.at(-1)).toBe(last);
  });

  test('does not close another one that the staff has opened since', async () => {
    const { service, state, steps } = setUp('appointment');
    state.jobId = 9101;
    state.getEvent = () => Promise.reject(new Error('Offline'));
    await service.init().catch(() => undefined);
    await service.navigateToBookAppointment({});
    service.closeEmptyJob();
    expect(steps).not.toContain('back');
  });
});

test('the form of a customer is that of the given one, or empty', async () => {
  const { service, steps } = setUp();
  await service.navigateToClientDetails(false, { name: 'Anna' });
  await service.navigateToClientDetails();
  await service.navigateToBookAppointmentWithoutReset();
  expect(steps).toEqual([
    'customer Anna false',
    'customer empty undefined',
    'appointment {"comment":"of the last one"}',
  ]);
});

describe('those who wait for the end of a booking hear of it once, in their order', () => {
  async function wait() {
    const studio = setUp();
    await studio.service.navigateToBookingTransaction(7, false, () => studio.step('first'));
    await studio.service.navigateToBookingTransaction('7', false, () => studio.step('second'));
    studio.steps.length = 0;
    return studio;
  }

  test('when it is finished', async () => {
    const { service, steps } = await wait();
    await service.finishBookingTransaction('8');
    await expect(service.finishBookingTransaction('7')).resolves.toBe('7');
    await service.finishBookingTransaction(7);
    // Where nobody waits, customers go back.
    expect(steps).toEqual(['back', 'first', 'second', 'back']);
  });

  test('when the customer goes back out of it, and not from one of its screens to another', async () => {
    const { service, steps, state } = await wait();
    state.isFromBooking = true;
    await service.dismissBookingTransaction(7);
    state.isFromBooking = false;
    await service.dismissBookingTransaction(7);
    expect(steps).toEqual(['back', 'back', 'first', 'second']);
  });

  test('when another screen takes its place, which stays whatever they open', async () => {
    const { service, steps, state, leave } = await wait();
    const exit = { transaction: 7, route: { name: 'menu', params: { id: 3 } } };
    leave(exit);
    leave(exit);
    await waitTimeout(20);
    expect(steps).toEqual(['first', 'second', 'open menu {"id":3}']);
    release(service);
    expect(state.isListening).toBe(false);
  });
});

test('a booking is told as finished, also when the user can not be loaded again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { service, steps, step, state, popUp } = setUp();
  state.userFailure = new Error('Offline');
  await service.navigateToFinish(7, () => step('finished'));
  expect(popUp()).toMatchObject({ title: 'Success', description: 'It is booked.', interactions: [{ text: 'Ok' }] });
  popUp().interactions![0]!.onPress!();
  expect(steps).toEqual(['hide', 'finished']);
  // Where nobody waits for its end, its page would offer the payment once more.
  popUp().interactions![0]!.onPress!();
  expect(steps.slice(2)).toEqual(['hide', 'close 7']);
});

describe('the offer of a membership', () => {
  test('opens once it is loaded, and gives back what the customer answers', async () => {
    const { service, steps, details } = setUp();
    details.next({ loading: true, data: null });
    const answer = service.navigateToMembership(7);
    await waitTimeout(0);
    expect(steps).toEqual([]);
    details.next({ loading: false, data: null, error: new Error('Offline') });
    await waitTimeout(0);
    expect(steps).toEqual(['offer 7']);
    service.dismissMembership('7', true);
    // The screen that goes away then says no, as it does when the phone's way back has closed it.
    service.answerMembership(7, false);
    await expect(answer).resolves.toBe(true);
  });

  test('is declined when it closes without an answer, or is made anew', async () => {
    const { service } = setUp();
    const former = service.navigateToMembership(7);
    const latter = service.navigateToMembership('7');
    await expect(former).resolves.toBe(false);
    service.answerMembership(7, false);
    await expect(latter).resolves.toBe(false);
  });
});

test('what the host does not give fails with a message of its own', async () => {
  const { service } = setUp();
  await expect(service.navigateToTipChoiceItem({ id: 1, type: 'tip' })).rejects.toThrow('Navigate to tip use case');
  await expect(service.navigateToPrivacyPolicy()).rejects.toThrow('No privacy policy handler!');
  await expect(service.navigateToLicenseAgreements()).rejects.toThrow('No license agreements handler!');
});
