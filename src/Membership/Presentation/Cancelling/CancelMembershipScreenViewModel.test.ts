import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { createReasons } from '#/Core/Frame/Helpers/createReasons';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { CancelMembershipScreenViewModel } from './CancelMembershipScreenViewModel';

const reasons = createReasons([{ label: 'No time' }, { label: 'Other', selected: true, requires_comment: true }], '');

async function open(cancel = jest.fn(async (_reasons: ChoiceItem[]) => ({ message: 'Bye' }))) {
  const viewModel = new CancelMembershipScreenViewModel(
    { execute: cancel },
    { execute: async () => new Observable(reasons) },
  );
  await new Promise(setImmediate);
  const values = () => viewModel.viewData.choiceItems.map(({ value }) => value);
  const answer = (action: string) =>
    viewModel.viewData.popUp?.interactions.find((button) => button.action === action)?.onPress?.();
  return { viewModel, cancel, values, answer };
}

test('one reason is chosen at a time, and a second press leaves none', async () => {
  const { viewModel, values } = await open();
  expect(values()).toEqual([0, 1]);
  viewModel.updateChoiceItems({ ...reasons[0]!, value: 1 });
  expect(values()).toEqual([1, 0]);
  viewModel.updateChoiceItems({ ...reasons[0]!, value: 0 });
  expect(values()).toEqual([0, 0]);
});

test('only who confirms leaves, and what fails is told while the choice stays', async () => {
  const { viewModel, cancel, values, answer } = await open(jest.fn().mockRejectedValue(new Error('Not today')));
  viewModel.submit();
  answer('cancel');
  expect(viewModel.viewData.popUp).toBeUndefined();
  expect(cancel).not.toHaveBeenCalled();

  viewModel.submit();
  const leaving = answer('confirm');
  expect(viewModel.viewData).toMatchObject({ popUp: undefined, loading: true });
  await leaving;
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'Not today' });
  expect(values()).toEqual([0, 1]);
});
