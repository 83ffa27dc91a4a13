import type { IAuthConfigurationRepository, WelcomeInteraction } from '#/Auth/Data/types';
import type { AuthHandler, IGetUserUseCase } from '#/Auth/types';
import type { IInstructionsService } from '#/Core/Frame/Contracts/instructions';
import type {
  CurrentRouteParams,
  ICoordinatorService as ICoreCoordinatorService,
  PopUpParams,
} from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { GetIsSignedInUseCase } from '../Session/GetIsSignedInUseCase';
import type { ICoordinator, ICoordinatorService } from '../types';
import { WelcomeActionUseCase } from './WelcomeActionUseCase';

type User = { isAnonymous?: boolean } | null;

function create(user?: User, isRefused = false) {
  const getUser = jest.fn(async (_force?: boolean) => ({ value: user ?? null }));
  const executeInstruction = jest.fn(async () => {});
  const navigateToWelcome = jest.fn(async (..._handlers: [AuthHandler?, AuthHandler?, boolean?]) => 'sign');
  let [covers, path] = [0, 'sign?screen=welcome'];
  let buttons: WelcomeInteraction[] | undefined;
  const told: unknown[] = [];
  const followers = new Set<(current: CurrentRouteParams) => void>();
  const current = () => ({ route: 'sign', params: {}, path });
  const getUserUseCase = user === undefined ? undefined : ({ execute: getUser } as IGetUserUseCase);
  const welcome = new WelcomeActionUseCase(
    {
      setWelcomeInteractions: (interactions) => (buttons = interactions),
    } as Partial<IAuthConfigurationRepository> as IAuthConfigurationRepository,
    {
      navigateToWelcome,
      showLoading: async () => `${++covers}`,
      hideLoading: () => covers--,
    } as Partial<ICoordinatorService> as ICoordinatorService,
    { executeInstruction } as Partial<IInstructionsService> as IInstructionsService,
    {
      getCurrentRoute: () => 'sign',
      getCurrentRouteParams: current,
      onRouteChange(callback) {
        followers.add(callback);
        return () => followers.delete(callback);
      },
    } as Partial<ICoordinator> as ICoordinator,
    {
      showError: async ({ description }: PopUpParams) => `${told.push(description)}`,
    } as Partial<ICoreCoordinatorService> as ICoreCoordinatorService,
    new GetIsSignedInUseCase(
      { execute: () => new Observable(isRefused ? { message: 'Please sign in again.', code: 5142 } : null) },
      getUserUseCase,
    ),
    getUserUseCase,
  );
  return {
    welcome,
    getUser,
    executeInstruction,
    navigateToWelcome,
    told,
    getButtons: () => buttons,
    getCovers: () => covers,
    getFollowers: () => followers.size,
    open(next: string) {
      path = next;
      for (const follower of followers) follower(current());
    },
  };
}

const settled = () => new Promise(setImmediate);
const interactions = [
  { action: 'register', text: 'Join us' },
  { action: 'book', text: 'Book', data: { service_id: 5 } },
];

test('a customer who is signed in sees no welcome', async () => {
  const { welcome, navigateToWelcome, getButtons } = create({ isAnonymous: false });
  expect(await welcome.execute({ interactions })).toBe('sign');
  expect([navigateToWelcome.mock.calls, getButtons()]).toEqual([[], undefined]);
});

// Whichever way the customer goes on, the welcome screen stays covered until the next one is there.
test.each<
  [way: string, user: User | undefined, offered: object[] | undefined, pressed: number | null, loads: unknown[]]
>([
  ['a guest signs in or leaves', { isAnonymous: true }, undefined, null, [[], [true]]],
  ['a new customer leaves, past the buttons of the business', null, interactions, null, [[], [true]]],
  ['a new customer joins', null, interactions, 0, [[], [true]]],
  ['a new customer books', null, interactions, 1, [[]]],
  ['without a module that knows users', undefined, undefined, null, []],
])('%s', async (_, user, offered, pressed, loads) => {
  const made = create(user);
  const onEnd = jest.fn();
  void made.welcome.execute(offered && { interactions: offered as WelcomeInteraction[] }).then(onEnd);
  await settled();
  const [onDismiss, onFinish, isRoot] = made.navigateToWelcome.mock.lastCall!;
  expect([onDismiss, isRoot]).toEqual([onFinish, true]);
  expect(made.getButtons()).toMatchObject(offered ?? []);
  expect(onEnd).not.toHaveBeenCalled();

  if (pressed === null) await onDismiss!();
  else await made.getButtons()![pressed]!.onPress!();
  await settled();
  const { action, data } = interactions[pressed ?? 0]!;
  expect(made.executeInstruction.mock.calls).toEqual(pressed === null ? [] : [[{ action, data }]]);
  expect(made.getUser.mock.calls).toEqual(loads);
  expect(onEnd).toHaveBeenCalledWith('sign');

  made.open('sign?screen=welcome');
  expect(made.getCovers()).toBe(1);
  made.open('sign?screen=sign-up');
  expect([made.getCovers(), made.getFollowers()]).toEqual([0, 0]);
});

test('a customer whose session the studio has ended sees the welcome, though the device remembers them', async () => {
  const { welcome, navigateToWelcome } = create({ isAnonymous: false }, true);
  void welcome.execute();
  await settled();
  expect(navigateToWelcome).toHaveBeenCalled();
});

test('a customer whom the server can not name now may try again from the welcome', async () => {
  const { welcome, getUser, navigateToWelcome } = create(null);
  getUser.mockRejectedValueOnce(new Error('Connection error'));
  void welcome.execute();
  await settled();
  expect(navigateToWelcome).toHaveBeenCalled();
});

test('a step that fails ends the welcome, and covers nothing any more; the customer reads why, unless they have left it', async () => {
  const failure = new Error('Unable to find action book!');
  const made = create(null);
  const begin = async () => {
    const ending = made.welcome.execute({ interactions }).catch((error: unknown) => error);
    await settled();
    return { ending, leave: made.navigateToWelcome.mock.lastCall![0]! };
  };

  const pressing = await begin();
  made.executeInstruction.mockRejectedValue(failure);
  await made.getButtons()![1]!.onPress!();
  expect(await pressing.ending).toBe(failure);
  expect(made.told).toEqual(['Unable to find action book!']);

  const stepping = await begin();
  made.executeInstruction.mockImplementation(async () => {
    made.open('booking');
    throw failure;
  });
  await made.getButtons()![1]!.onPress!();
  expect(await stepping.ending).toBe(failure);
  made.open('sign?screen=welcome');
  expect(made.told).toHaveLength(1);

  const leaving = await begin();
  made.getUser.mockRejectedValueOnce(new Error('Connection error'));
  await leaving.leave();
  expect(await leaving.ending).toEqual(new Error('Connection error'));
  expect(made.told.slice(1)).toEqual(['Connection error']);
  expect([made.getCovers(), made.getFollowers()]).toEqual([0, 0]);

  made.navigateToWelcome.mockRejectedValue(failure);
  expect(await (await begin()).ending).toBe(failure);
});
