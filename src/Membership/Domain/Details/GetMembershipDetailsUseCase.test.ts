import { Observable } from '#/Core/Frame/Observables/Observable';
import { release } from '#/Core/Frame/Observables/ownership';
import type {
  IMembershipRepository,
  MembershipDetails,
  MembershipPlan,
  MembershipStatus,
} from '#/Membership/Data/types';
import type { MembershipUser } from '#/Membership/types';
import { GetMembershipDetailsUseCase } from './GetMembershipDetailsUseCase';
import { GetMembershipStatusUseCase } from './GetMembershipStatusUseCase';

const now = Date.UTC(2027, 2, 1) / 1000;

beforeEach(() => jest.useFakeTimers({ now: now * 1000 }));
afterEach(() => jest.useRealTimers());

test.each<[MembershipUser['membership'] | null, MembershipStatus]>([
  [undefined, 'purchase'],
  [null, 'purchase'],
  [{ valid_to: now - 1 }, 'renew'],
  [{ valid_to: now }, 'subscribed'],
  [{ valid_to: now + 1, cancellation_requested: false }, 'subscribed'],
  [{ cancellation_requested: false }, 'subscribed'],
  [{ valid_to: now + 1, cancellation_requested: true }, 'cancel'],
  [{ valid_to: now - 1, cancellation_requested: true }, 'cancel'],
])('a membership %j has the status "%s"', async (membership, status) => {
  const user = { membership } as MembershipUser;
  await expect(new GetMembershipStatusUseCase().execute(user)).resolves.toBe(status);
});

function setUp() {
  const user = new Observable<MembershipUser | null>(null);
  const details = new Observable<MembershipDetails>({ benefits: [] });
  const getPlan = { execute: jest.fn(async () => new Observable<MembershipPlan | null>(null)) };
  const composed: MembershipStatus[] = [];
  const repository = {
    getMembershipDetails: async (_, type) => {
      composed.push(type);
      return details.next({ benefits: [], state: { type } });
    },
  } as Partial<IMembershipRepository> as IMembershipRepository;
  const getUser = { execute: async () => user };
  const configuration = new Observable({});
  const getDetails = new GetMembershipDetailsUseCase(
    repository,
    new GetMembershipStatusUseCase(),
    getPlan,
    { configuration },
    getUser,
  );
  return { configuration, user, getPlan, composed, getDetails };
}

test('the details follow the customer and the configuration, once for each change, until their screen has gone', async () => {
  const { configuration, user, composed, getDetails } = setUp();
  const [details] = await Promise.all([getDetails.execute(), getDetails.execute()]);
  composed.length = 0;
  user.next({ membership: { valid_to: now + 1 } });
  await jest.advanceTimersByTimeAsync(0);
  expect([composed, details.value.state?.type]).toEqual([['subscribed'], 'subscribed']);
  configuration.next({});
  await jest.advanceTimersByTimeAsync(0);
  expect(composed).toEqual(['subscribed', 'subscribed']);
  release(getDetails);
  user.next(null);
  configuration.next({});
  await jest.advanceTimersByTimeAsync(0);
  expect(composed).toHaveLength(2);
});

test('a customer who signs in while the plan is on its way is shown as a member', async () => {
  const { user, getPlan, getDetails } = setUp();
  let answer = () => {};
  getPlan.execute.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve(new Observable<MembershipPlan | null>(null));
    }),
  );
  const details = getDetails.execute();
  await jest.advanceTimersByTimeAsync(0);
  user.next({ membership: {} });
  answer();
  expect((await details).value.state?.type).toBe('subscribed');
});

test('members see their page without the plan, which is no longer on sale', async () => {
  const { user, getPlan, getDetails } = setUp();
  user.next({ membership: { valid_to: now + 1 } });
  getPlan.execute.mockRejectedValueOnce(new Error('No plan'));
  expect((await getDetails.execute()).value.state?.type).toBe('subscribed');
});

test('a plan that can not be loaded fails the first time, and is only reported later', async () => {
  const errors = jest.spyOn(console, 'error').mockImplementation();
  const { user, getPlan, getDetails } = setUp();
  getPlan.execute.mockRejectedValueOnce(new Error('No plan'));
  await expect(getDetails.execute()).rejects.toThrow('No plan');
  expect(errors).not.toHaveBeenCalled();
  getPlan.execute.mockRejectedValueOnce(new Error('No plan'));
  user.next({});
  await jest.advanceTimersByTimeAsync(0);
  expect(errors).toHaveBeenCalledTimes(1);
  errors.mockRestore();
});
