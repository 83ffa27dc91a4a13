import { Observable } from '#/Core/Frame/Observables/Observable';
import type { MembershipPlan } from '#/Membership/Data/types';
import { MembershipModalScreenViewModel } from './MembershipModalScreenViewModel';

const settle = () => new Promise(setImmediate);

const monthly = { id: 1, type: 'radio', title: 'Monthly' };
const yearly = { id: 2, type: 'radio', title: 'Yearly' };
const plan = (...values: number[]): MembershipPlan => ({
  id: 900,
  choice_items: [monthly, yearly].slice(0, values.length).map((option, index) => ({ ...option, value: values[index] })),
});
const valuesOf = (choice?: MembershipPlan | null) => choice?.choice_items?.map(({ value }) => value);

describe('the offer', () => {
  const setUp = (loading: Promise<Observable<MembershipPlan | null>>) => {
    const calls: string[] = [];
    const coordinator = {
      hideMembership: () => String(calls.push('hide')),
      finishMembership: async () => void calls.push('finish'),
    };
    const subscriptions: Array<{ choice: unknown; end: () => void; onStart?: () => void }> = [];
    const subscribe = {
      execute: (choice: unknown, onStart?: () => void) =>
        new Promise<object>((resolve) => subscriptions.push({ choice, onStart, end: () => resolve({}) })),
    };
    const viewModel = new MembershipModalScreenViewModel(coordinator, { execute: () => loading }, subscribe);
    return { calls, subscriptions, viewModel };
  };

  test.each([
    ['no option chosen', plan(0, 0), true],
    ['an option that the studio has chosen', plan(0, 1), false],
    ['no options', plan(), false],
    ['no plan at all', null, false],
  ])('can be taken, or not, with %s', async (_, choice, disabledSubmit) => {
    const { viewModel } = setUp(Promise.resolve(new Observable(choice)));
    expect(viewModel.viewData.disabledSubmit).toBe(true);
    await settle();
    expect(viewModel.viewData).toMatchObject({ disabledSubmit, error: '' });
  });

  test('keeps to one option, and leaves the plan of the others as it was', async () => {
    const held = new Observable<MembershipPlan | null>(plan(1, 0));
    const { viewModel } = setUp(Promise.resolve(held));
    await settle();
    viewModel.updateChoiceItem({ ...yearly, value: 1 });
    expect(valuesOf(viewModel.viewData.choice)).toEqual([0, 1]);
    // A press on the chosen one asks to take it back.
    viewModel.updateChoiceItem({ ...yearly, value: 0 });
    expect(valuesOf(viewModel.viewData.choice)).toEqual([0, 1]);
    expect(held.value).toEqual(plan(1, 0));
  });

  test('tells when the plan cannot be loaded, and sells nothing', async () => {
    const { viewModel } = setUp(Promise.reject(new Error('Too busy')));
    await settle();
    expect(viewModel.viewData).toMatchObject({ error: 'Too busy', disabledSubmit: true });
    viewModel.dismissError();
    expect(viewModel.viewData).toMatchObject({ error: '', disabledSubmit: true });
  });

  test('begins one booking at a time, which the loading card does not cover', async () => {
    const { subscriptions, viewModel } = setUp(Promise.resolve(new Observable<MembershipPlan | null>(plan(1, 0))));
    await settle();
    const first = viewModel.subscribe();
    await viewModel.subscribe();
    expect(subscriptions).toHaveLength(1);
    expect(viewModel.viewData.loading).toBe(true);
    subscriptions[0]!.onStart?.();
    expect(viewModel.viewData.loading).toBe(false);
    subscriptions[0]!.end();
    await first;
  });

  test('lets its caller go on once it has closed', async () => {
    const { calls, viewModel } = setUp(new Promise(() => {}));
    await viewModel.close();
    expect(calls).toEqual(['hide', 'finish']);
    expect(viewModel.viewData.loading).toBe(false);
  });
});
