/*
 * Tests opening a class and pressing its button, with the real use cases and repository over a
 * fake server, pop-up, sign-in and link service. The fakes write what happens into one list,
 * `steps`, so most tests compare a whole sequence and thereby also prove what did not happen.
 * `setUp` builds the world from a `Situation`; its `open` then loads a class and empties the list,
 * so that expectations cover only what follows.
 */
import type { User } from '#/Account/types';
import { ClassEventsRepository } from '#/App/Data/ClassEvents/ClassEventsRepository';
import type { ClassEvent } from '#/App/Data/ClassEvents/types';
import type { DatetimeFormatting } from '#/App/Data/types';
import { createTestSession } from '#/Core/Data/Session/testSession';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ICoordinatorService, PopUpParams } from '#/Core/Frame/Contracts/navigation';
import type { APIRequest, IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { RequireSignInUseCase } from '../Routing/RequireSignInUseCase';
import type { ILinkService } from '../Routing/types';
import type { IAppEventsService, ICoordinator } from '../types';
import { GetClassEventUseCase } from './GetClassEventUseCase';
import { PressClassEventUseCase } from './PressClassEventUseCase';

/**
 * Unix seconds: 17 March 2030, 17:46:40 UTC, which the badge shows as 17.03.2030.
 */
const START = 1_900_000_000;
/**
 * This button and the next are the two that the fake server swaps after a change.
 */
const enter = { title: 'Take a place', action: { type: 'enroll' } };
const leave = { title: 'Leave', action: { type: 'unenroll' } };
/**
 * Nobody takes part yet, which checks that a count of 0 still gets its badge.
 */
const yoga: ClassEvent = { id: 1, title: 'Yoga', starts_at: START, participants_count: 0, cta_button: enter };

interface Situation {
  /** What the server has. */
  events?: ClassEvent[];
  /**
   * Guests are anonymous users, who have to sign in before a change is sent.
   */
  isGuest?: boolean;
  /** What the customer does when they are asked. */
  accepts?: boolean;
  /**
   * Matters only for guests: whether they complete the sign-in or dismiss it.
   */
  signsIn?: boolean;
}

/**
 * By default a signed-in customer accepts the question, and the server has the yoga class alone.
 */
function setUp({ events = [yoga], isGuest = false, accepts = true, signsIn = true }: Situation = {}) {
  const formatting = new Observable<DatetimeFormatting | null>({ format: 'DD.MM.YYYY' });
  /** What the customer and the server have seen, in order. */
  const steps: string[] = [];
  // Makes a fake that records its call. A string argument is added to the name, as in "open
  // screen=media"; an event object is not, which leaves just "enrolled".
  const step =
    (name: string) =>
    async (...[value]: unknown[]) =>
      void steps.push(typeof value === 'string' ? `${name} ${value}` : name);
  // "events/1/enroll" splits into the id "1" and the change "enroll", and is answered with the
  // class and the button to leave. "events/1" has no change and returns the class as listed.
  // `events` itself is not altered, so a later plain read gives the listed button again.
  const answer = jest.fn(async ({ path }: APIRequest): Promise<{ data?: ClassEvent | null }> => {
    const [, id, change] = path.split('/');
    const event = events.find((one) => isSameId(one.id, id));
    return { data: event && { ...event, ...(change && { cta_button: change === 'enroll' ? leave : enter }) } };
  });
  // Records the path before answering, so that refused requests are listed too. Tests replace
  // single answers through `answer` without losing this record.
  const ask = (request: APIRequest) => {
    steps.push(request.path);
    return answer(request);
  };
  const session = createTestSession();
  // Reading and changing share one fake, so the tests tell requests apart by path, not by method.
  const repository = new ClassEventsRepository(
    { get: ask, post: ask } as unknown as IAPIHTTPDataSource,
    { configuration: new Observable<ConfigurationTree>({}) } as IConfigurationRepository,
    session,
  );
  const user = new Observable<User | null>({ id: 5, isAnonymous: isGuest });
  // The second interaction accepts and the first declines. The closing message may have none, and
  // then nothing is pressed.
  const showPopUp = jest.fn(async ({ title, interactions }: PopUpParams) => {
    steps.push(title!);
    interactions?.[accepts ? 1 : 0]?.onPress!();
    return '';
  });
  const press = new PressClassEventUseCase(
    repository,
    { showPopUp, hidePopUp: () => '' } as Partial<ICoordinatorService> as ICoordinatorService,
    new RequireSignInUseCase(
      { execute: async () => user },
      {
        execute: async (next, onDismiss) => {
          steps.push('sign-in');
          // The user changes before `next` runs, so whatever continues already finds them signed
          // in.
          if (signsIn) user.next({ id: 5, isAnonymous: false });
          void (signsIn ? next : onDismiss)!();
          return 'sign-modal';
        },
      },
    ),
    {
      sendEnrollEvent: step('enrolled'),
      sendUnenrollEvent: step('unenrolled'),
      sendJoinEvent: step('joined'),
    } as Partial<IAppEventsService> as IAppEventsService,
    { execute: () => formatting },
    { onLeave: () => () => {} } as unknown as ICoordinator,
    { openDeepLink: step('open') } as unknown as ILinkService,
  );
  // A list with an id in it reads as "wait", an empty one as "go on".
  press.underWay.subscribe(({ length }) => steps.push(length ? 'wait' : 'go on'));
  /** Opens the screen of a class. */
  const open = async (id: number) => {
    // Each opening has its own use case but shares the repository and the press, like screens that
    // lie on top of each other.
    const useCase = new GetClassEventUseCase(repository, press, { execute: () => formatting }, session);
    await useCase.execute(id).when(({ loading }) => !loading);
    // Emptied in place, because the fakes and the tests hold this same array.
    steps.length = 0;
    const getShown = () => useCase.state.value.data!;
    // Looks the button up at the time of the press, so after an enrolment the same function leaves
    // the class.
    const pressButton = () => getShown().interactions[0]!.onPress();
    return { useCase, getShown, pressButton };
  };
  return { answer, steps, showPopUp, open, session };
}

test('a class shows what the server tells of it, and no button where there is nothing to do', async () => {
  // The second class has no count, a start that is no date and a button without an action. Only
  // its 600 seconds give a badge: "10 mins".
  const { open } = setUp({
    events: [yoga, { id: 2, duration: 600, starts_at: 'soon', cta_button: { title: 'Full' } }],
  });
  const titlesOf = async (id: number) => (await open(id)).getShown().badges.map(({ title }) => title);
  expect(await titlesOf(1)).toEqual(['0 people', '17.03.2030']);
  expect(await titlesOf(2)).toEqual(['10 mins']);
  expect((await open(2)).getShown().interactions).toEqual([]);
});

test('a customer enrols: the button has changed when they are told so, and they can leave again', async () => {
  const { steps, showPopUp, open } = setUp();
  const { getShown, pressButton } = await open(1);
  // The second press of a double one asks nothing.
  await Promise.all([pressButton(), pressButton()]);
  expect(showPopUp.mock.calls[0]![0].description).toBe('Do you want to enroll in Yoga starting at 17.03.2030?');
  // One "Enroll" for two presses. "go on" precedes the event and the message, so the wait is over
  // before the customer is congratulated.
  expect(steps).toEqual(['Enroll', 'wait', 'events/1/enroll', 'go on', 'enrolled', 'Congratulations!']);
  expect(getShown()).toMatchObject({ badges: [{}, { id: 'starts_at' }], interactions: [{ text: 'Leave' }] });
  steps.length = 0;
  await pressButton();
  expect(steps).toEqual(['Unenroll', 'wait', 'events/1/unenroll', 'go on', 'unenrolled', 'Unenrolled']);
  expect(getShown().interactions).toMatchObject([{ text: 'Take a place' }]);
});

// Both guests stop before "wait", which would mark the start of a request. The one who declines
// does not even reach the sign-in.
test.each<[string, Situation, string[]]>([
  ['declines the question', { accepts: false }, ['Enroll']],
  ['gives up the sign-in', { signsIn: false }, ['Enroll', 'sign-in']],
])('nothing is sent for a guest who %s', async (_, situation, expected) => {
  const { steps, open } = setUp({ isGuest: true, ...situation });
  const { pressButton } = await open(1);
  await pressButton();
  expect(steps).toEqual(expected);
});

test('a guest signs in once, though the first enrolment fails, which nobody calls a success', async () => {
  const { answer, steps, open } = setUp({ isGuest: true });
  const { getShown, pressButton } = await open(1);
  // Set after opening, so it hits the enrolment; the "events/1" that follows the refusal is
  // answered normally.
  answer.mockRejectedValueOnce(new Error('The studio is closed.'));
  await expect(pressButton()).rejects.toThrow('The studio is closed.');
  expect(steps).toEqual(['Enroll', 'sign-in', 'wait', 'events/1/enroll', 'events/1', 'go on']);
  expect(getShown().interactions).toMatchObject([{ text: 'Take a place' }]);
  steps.length = 0;
  await pressButton();
  // No "sign-in" this time: the customer stayed signed in although the first request failed.
  expect(steps).toEqual(['Enroll', 'wait', 'events/1/enroll', 'go on', 'enrolled', 'Congratulations!']);
});

test('a customer who is refused sees what has become of the class', async () => {
  const events = [yoga];
  const { answer, open } = setUp({ events });
  const { getShown, pressButton } = await open(1);
  answer.mockRejectedValueOnce(new Error('All places are taken.'));
  // Changed only after the class was opened, so the missing button can reach the screen only
  // through the reload after the refusal.
  events[0] = { ...yoga, cta_button: undefined };
  await expect(pressButton()).rejects.toThrow('All places are taken.');
  expect(getShown().interactions).toEqual([]);
});

test('where the server does not tell what has become of the class, it is asked once', async () => {
  const { answer, steps, open } = setUp();
  const { pressButton } = await open(1);
  // An answer without `data` to the enrolment makes the repository read the class itself, and the
  // filter shows that this happens a single time.
  answer.mockResolvedValueOnce({});
  await pressButton();
  expect(steps.filter((step) => step.startsWith('events'))).toEqual(['events/1/enroll', 'events/1']);
});

// A join is counted even without a link, but then fails before the wait begins. An unfamiliar type
// such as "read" just opens its link, with no event.
test.each([
  [{ type: 'join', deep_link: 'screen=media' }, ['joined', 'wait', 'open screen=media', 'go on']],
  [{ type: 'join' }, ['joined', 'Invalid action (join)!']],
  [{ type: 'read', deep_link: 'screen=menu' }, ['wait', 'open screen=menu', 'go on']],
])('the button for %j', async (action, expected) => {
  const { steps, open } = setUp({ events: [{ id: 1, cta_button: { action } }] });
  const { pressButton } = await open(1);
  // The error's message joins the steps, so one comparison covers both outcomes.
  await pressButton().catch(({ message }: Error) => steps.push(message));
  expect(steps).toEqual(expected);
});

test('a class that is open below another one stays as it is, and can still be entered', async () => {
  const { open } = setUp({ events: [yoga, { ...yoga, id: 2, title: 'Yin' }] });
  const first = await open(1);
  const second = await open(2);
  expect([first, second].map(({ getShown }) => getShown().title)).toEqual(['Yoga', 'Yin']);
  // Pressed after the second class was loaded: the button still acts on its own class, and only
  // the first screen changes.
  await first.pressButton();
  expect([first, second].map(({ getShown }) => getShown().interactions[0]!.text)).toEqual(['Leave', 'Take a place']);
});

test('the next customer sees nothing of the place that the one before has', async () => {
  const events: ClassEvent[] = [{ ...yoga, cta_button: leave }];
  const { steps, open, session } = setUp({ events });
  const { useCase, getShown } = await open(1);
  // What the server will tell the next customer, who has no place.
  events[0] = yoga;
  // While nobody is signed in, the server would refuse to tell.
  session.setSID('');
  // The session changes twice, yet the list below holds a single request.
  session.setSID('ben');
  await useCase.state.when(({ loading }) => !loading);
  expect(steps).toEqual(['events/1']);
  expect(getShown().interactions).toMatchObject([{ text: 'Take a place' }]);
});

test('a failed reload is told and takes nothing away; the next news of the class ends the matter', async () => {
  const { answer, open } = setUp();
  const { useCase, pressButton } = await open(1);
  // A null class makes the repository fail with "Class event is not found!".
  answer.mockResolvedValueOnce({ data: null });
  const failed = await useCase.execute(1, true).when(({ loading }) => !loading);
  expect(failed).toMatchObject({ data: { title: 'Yoga' }, error: { message: 'Class event is not found!' } });
  // The enrolment publishes the class again, and the observer that the first load set up clears
  // the error along with the new data.
  await pressButton();
  expect(useCase.state.value.error).toBeUndefined();
});
