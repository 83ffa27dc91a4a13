import { Observable } from '#/Core/Frame/Observables/Observable';
import type { MembershipDetails, MembershipPlan } from '#/Membership/Data/types';
import { MembershipRoutes } from '../MembershipRoutes';
import { MembershipScreenViewModel } from './MembershipScreenViewModel';

const settle = () => new Promise(setImmediate);

const yearly = { id: 2, type: 'radio', value: 0 };
const plan: MembershipPlan = { id: 900, choice_items: [{ id: 1, type: 'radio', value: 1 }, yearly] };
const valuesOf = (choice?: MembershipPlan | null) => choice?.choice_items?.map(({ value }) => value);

test('the page follows the membership, and keeps the option that the customer has chosen', async () => {
  const details = new Observable<MembershipDetails>({ benefits: [], choice: plan, state: { type: 'purchase' } });
  const bought: unknown[] = [];
  const process = {
    execute: async (choice?: MembershipPlan | null) => {
      bought.push(valuesOf(choice));
      // The customer's record is loaded anew, and with it the details.
      details.next({ ...details.value });
      throw new Error('Not today');
    },
  };
  const viewModel = new MembershipScreenViewModel({ execute: async () => details }, process, {
    onRouteChange: () => () => {},
  });
  expect(viewModel.viewData).toMatchObject({ loading: true, disabledSubmit: true });
  await settle();
  viewModel.updateChoiceItem({ ...yearly, value: 1 });
  await viewModel.submit();
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'Not today' });
  expect(valuesOf(viewModel.viewData.details.choice)).toEqual([0, 1]);

  details.next({ benefits: [], state: { type: 'subscribed' } });
  expect(viewModel.viewData.details).toEqual({ benefits: [], state: { type: 'subscribed' } });
  expect(bought).toEqual([[0, 1]]);
});

test('who comes back to a page whose details got lost in another region has them', async () => {
  const details = new Observable<MembershipDetails>({ benefits: [], state: { type: 'purchase' } });
  const execute = jest.fn(async () => details);
  let open = (_route: string) => {};
  const viewModel = new MembershipScreenViewModel(
    { execute },
    { execute: async () => true },
    {
      onRouteChange: (callback) => {
        open = (route) => callback({ route, params: {}, path: route });
        return () => {};
      },
    },
  );
  await settle();
  open(MembershipRoutes.Membership);
  expect(execute).toHaveBeenCalledTimes(1);

  details.next({ benefits: [] });
  open('regions');
  execute.mockRejectedValueOnce(new Error('Connection error'));
  open(MembershipRoutes.Membership);
  await settle();
  expect(execute).toHaveBeenCalledTimes(2);
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'Connection error' });
  execute.mockImplementationOnce(async () => details.next({ benefits: [], state: { type: 'purchase' } }));
  open(MembershipRoutes.Membership);
  await settle();
  expect(viewModel.viewData).toMatchObject({ error: '', details: { state: { type: 'purchase' } } });
});
