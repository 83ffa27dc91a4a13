import { BookRepository } from '#/Book/Data/Appointment/BookRepository';
import type { CalendarEventWarning, IAppointmentOptions } from '#/Book/Data/Appointment/types';
import type { ICoordinatorService, PopUpParams } from '#/Core/Frame/Contracts/navigation';
import type { APIRequest, APIResponse, IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { EventsService } from './EventsService';
import { SaveBookAppointmentUseCase } from './SaveBookAppointmentUseCase';
import { UpdateCalendarEventUseCase } from './UpdateCalendarEventUseCase';

type Payload = CalendarEventWarning['payload'];

const warn = (payload: Partial<Payload> = {}, data?: object): APIResponse<any> => ({
  data,
  warning: [{ message: 'Mia is booked already.', payload: { type: 'confirm', ...payload } }],
});

const OVERLAP = warn({
  title: 'Book her twice?',
  buttons: [
    { action: 'dismiss', title: 'No' },
    { action: 'shorten', title: 'Shorten', payload: { params: { price: '30', recurring_option: { id: 'weekly' } } } },
    { action: 'submit', title: 'Yes', payload: { params: { force: true } } },
  ],
});

/** The server gives the answers in their order, and the last one again and again. */
function setUp(...answers: (APIResponse<any> | Error | Promise<APIResponse<any>>)[]) {
  const sent: Record<string, unknown>[] = [];
  const popUps: PopUpParams[] = [];
  const told: unknown[] = [];
  const session = { hasEnded: false };
  const auth = {
    onSessionChange: () => undefined,
    createSessionCheck: () => () => {
      if (session.hasEnded) throw new Error('');
    },
  } as unknown as IAuthRepository;
  const api = {
    post: async ({ data }: APIRequest) => {
      const answer = answers[Math.min(sent.push(data!), answers.length) - 1]!;
      if (answer instanceof Error) throw answer;
      return answer;
    },
  } as unknown as IAPIHTTPDataSource;
  const options = {
    getBookAppointmentLocalization: () => ({ warning: 'Warning', warning_error: 'You can continue later!' }),
  } as IAppointmentOptions;
  const coordinator = {
    showPopUp: async (popUp: PopUpParams) => String(popUps.push(popUp)),
    hidePopUp: () => '',
  } as Partial<ICoordinatorService> as ICoordinatorService;
  const repository = new BookRepository(api, options, auth);
  const tell = (event: string) => (data: object) => ({ module: 'book', event, data: { ...data } });
  const host = { execute: async ({ data }: { data?: object }) => void told.push(data) };
  const events = new EventsService(
    { sendDidUpdateAppointmentEvent: tell('appointment'), sendDidUpdateClientEvent: tell('client') },
    host,
  );
  const save = () => new SaveBookAppointmentUseCase(repository, options, events, coordinator, auth).execute();
  const update = new UpdateCalendarEventUseCase(repository, options, coordinator, auth);
  /** Waits for the next pop-up, and presses a button of it. */
  const press = async (text: string) => {
    await waitTimeout(0);
    popUps.at(-1)!.interactions!.find((button) => button.text === text)!.onPress!();
  };
  return { repository, save, update, press, sent, popUps, told, session, host };
}

test('the host hears of a saved appointment, with its id, before the editor does', async () => {
  const { repository, save, told, host } = setUp({ data: { id: 55 } });
  repository.setNewBookAppointment({ comment: 'Hi' });
  const saved = save();
  await saved;
  expect(told).toEqual([{ id: 55, price: '', comment: 'Hi' }]);
  host.execute = () => Promise.reject(new Error('The host is busy'));
  await expect(save()).rejects.toThrow('The host is busy');
});

test('"Save" pressed twice at once makes one appointment', async () => {
  const { save, sent, told } = setUp({ data: { id: 55 } });
  await Promise.all([save(), save()]);
  expect([sent.length, told.length]).toEqual([1, 1]);
  await save();
  expect(sent.at(-1)).toMatchObject({ id: 55 });
});

test('a warning asks in the words of the server, and the second request changes the same appointment', async () => {
  const { repository, save, press, sent, popUps, told } = setUp(OVERLAP, { data: { id: 55 } });
  repository.setNewBookAppointment({ id: 55 });
  const saved = save();
  await press('Yes');
  await saved;
  expect(popUps).toMatchObject([
    {
      title: 'Book her twice?',
      description: 'Mia is booked already.',
      interactions: [
        { type: 'tertiary', text: 'No', action: 'dismiss' },
        { type: 'secondary', text: 'Shorten', action: 'shorten' },
        { type: 'primary', text: 'Yes', action: 'submit' },
      ],
    },
  ]);
  expect(sent[1]).toMatchObject({ id: 55, force: true });
  expect(told).toHaveLength(1);
});

describe('one overlap that is confirmed does not confirm the next one', () => {
  test.each([
    ['that is saved', { data: { id: 55 } }],
    ['whose second save fails', new Error('Offline')],
  ])('after one %s', async (_, answer) => {
    const { repository, save, press, sent, popUps } = setUp(OVERLAP, answer, OVERLAP);
    const saved = save();
    await press('Yes');
    await saved.catch(() => undefined);
    repository.updateBookAppointment({ comment: 'Moved' });
    const next = save();
    await press('No');
    await expect(next).rejects.toThrow('You can continue later!');
    expect(popUps).toHaveLength(2);
    expect(sent.map(({ force }) => force)).toEqual([undefined, true, undefined]);
  });
});

test('several warnings are confirmed one after the other', async () => {
  const late = warn({ buttons: [{ action: 'submit', title: 'Late', payload: { params: { late: true } } }] });
  const { save, press, sent } = setUp(OVERLAP, late, { data: { id: 55 } });
  const saved = save();
  await press('Yes');
  await press('Late');
  await saved;
  expect(sent[2]).toMatchObject({ force: true, late: true });
});

test('the repeated save and its event are those of the form that was saved, when another one is open by then', async () => {
  const { repository, save, press, sent, told } = setUp(OVERLAP, { data: { id: 55 } });
  repository.setNewBookAppointment({ comment: 'First' });
  const saved = save();
  await waitTimeout(0);
  repository.setNewBookAppointment({ comment: 'Second' });
  await press('Yes');
  await saved;
  expect(sent[1]).toMatchObject({ comment: 'First' });
  expect(told).toEqual([{ id: 55, price: '', comment: 'First' }]);
  expect(repository.getBookAppointment().value).toEqual({ price: '', comment: 'Second' });
});

test.each<[string, APIResponse<any>, string, object]>([
  [
    'another button changes the form, and leaves it at that',
    OVERLAP,
    'Shorten',
    { price: '30', comment: '', recurring_option: { id: 'weekly' } },
  ],
  ['a warning without buttons is read', warn(), 'Ok', { price: '', comment: '' }],
])('%s', async (_, answer, button, expected) => {
  const { save, press, sent, told } = setUp(answer);
  const saved = save();
  await press(button);
  expect((await saved).value).toEqual(expected);
  expect([sent.length, told]).toEqual([1, []]);
});

test.each([
  ['Ok', 1],
  ['Later', 0],
])('of an appointment that was saved with a warning the host hears by "%s" %i times', async (button, times) => {
  const buttons = [
    { action: 'ok', title: 'Ok' },
    { action: 'dismiss', title: 'Later' },
  ];
  const { save, press, told } = setUp(warn({ buttons }, { id: 55 }));
  const saved = save().catch(() => undefined);
  await press(button);
  await saved;
  expect(told).toEqual(Array(times).fill({ id: 55, price: '', comment: '' }));
});

test.each([
  ['a failure', new Error('Offline'), 'Offline', 'Ok'],
  ['a warning', OVERLAP, 'Mia is booked already.', 'No'],
])('%s is told once, although another appointment is open by then', async (_, answer, description, button) => {
  const { repository, save, press, popUps } = setUp(answer);
  const saved = save().catch(() => undefined);
  repository.setNewBookAppointment({});
  await press(button);
  await saved;
  expect(popUps).toMatchObject([{ description }]);
});

test('who has signed out since can not confirm any more', async () => {
  const { save, press, sent, session } = setUp(OVERLAP);
  const saved = save();
  await waitTimeout(0);
  session.hasEnded = true;
  await press('Yes');
  await expect(saved).rejects.toMatchObject({ message: '' });
  expect(sent).toHaveLength(1);
});

test('an appointment without a form is changed by the same dialogue', async () => {
  const { repository, update, press, sent, told } = setUp(OVERLAP, warn({}, { id: 7, price: 20 }));
  const changed = update.execute(7, { price: 20 });
  await press('Yes');
  await press('Ok');
  await expect(changed).resolves.toEqual({ id: 7, price: 20 });
  expect(sent).toEqual([
    { id: 7, price: 20 },
    { id: 7, price: 20, force: true },
  ]);
  expect([told, repository.getForm().value]).toEqual([[], { price: '', comment: '' }]);
});
