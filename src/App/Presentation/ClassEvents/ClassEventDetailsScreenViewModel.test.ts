import type { DatetimeFormatting, Id } from '#/App/Data/types';
import type { ClassEventState, PreparedClassEvent } from '#/App/Domain/ClassEvents/types';
import type { ICoordinatorService } from '#/App/Domain/types';
import type { ICoordinatorService as ICoreCoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { release } from '#/Core/Frame/Observables/ownership';
import { ClassEventDetailsScreenViewModel } from './ClassEventDetailsScreenViewModel';

const onPress = jest.fn(async () => {});
const yoga: PreparedClassEvent = { id: 1, badges: [], interactions: [{ type: 'primary', onPress }] };

const setUp = (data: PreparedClassEvent | null = yoga) => {
  const state = new Observable<ClassEventState>({ loading: true, data });
  const underWay = new Observable<readonly Id[]>([]);
  const showError = jest.fn(async () => '');
  const viewModel = new ClassEventDetailsScreenViewModel(
    { state, execute: () => state },
    {} as ICoordinatorService,
    { execute: () => new Observable<DatetimeFormatting | null>(null) },
    { showError } as Partial<ICoreCoordinatorService> as ICoreCoordinatorService,
    { execute: async () => {}, underWay },
  );
  const press = () => viewModel.viewData.event!.interactions[0]!.onPress();
  return { viewModel, state, underWay, showError, press };
};

test('only a class of which nothing can be read yet is covered while it loads', async () => {
  const { viewModel, state } = setUp(null);
  expect(viewModel.viewData.loading).toBe(true);
  state.next({ loading: false, data: yoga });
  const refreshed = viewModel.refresh(1);
  state.update({ loading: true });
  expect(viewModel.viewData).toMatchObject({ loading: false, refreshing: true });
  state.update({ loading: false, error: new Error('Closed') });
  await refreshed;
  expect(viewModel.viewData).toMatchObject({ refreshing: false, error: 'Closed', event: { id: 1 } });
});

test('a place that is asked for covers its class until the studio has answered, whatever loads meanwhile', () => {
  const { viewModel, state, underWay } = setUp();
  underWay.next([2]);
  expect(viewModel.viewData.loading).toBe(false);
  underWay.next([2, '1']);
  // The customer has just signed in for it.
  state.next({ loading: true, data: yoga });
  state.next({ loading: false, data: yoga });
  expect(viewModel.viewData.loading).toBe(true);
  underWay.next([2]);
  expect(viewModel.viewData.loading).toBe(false);
});

test.each([true, false])('a press that fails is told, whether its screen is still open (%s) or not', async (isOpen) => {
  const { viewModel, showError, press } = setUp();
  onPress.mockImplementationOnce(async () => {
    if (!isOpen) release(viewModel);
    throw new Error('Full');
  });
  await press();
  expect(viewModel.viewData).toMatchObject({ error: 'Full' });
  expect(showError.mock.calls).toEqual(isOpen ? [] : [[{ description: 'Full' }]]);
});
