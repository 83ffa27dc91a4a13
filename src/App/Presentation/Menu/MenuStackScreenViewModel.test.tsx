import type { MenuOption } from '#/App/Data/types';
import type { ICoordinator, ICoordinatorService } from '#/App/Domain/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { MenuStackScreenViewModel } from './MenuStackScreenViewModel';

const page = (id: number, screen_name: string, position = 'primary'): MenuOption => ({
  id,
  screen_name,
  position,
  resource_name: `menus/${id}/content`,
});

const setUp = (pages = [page(1, 'home')]) => {
  const options = new Observable(pages);
  const navigateToMenuOption = jest.fn<Promise<string>, [unknown]>();
  let leave = () => {};
  const coordinator = {
    onLeave: (callback: () => void) => {
      leave = callback;
      return () => (leave = () => {});
    },
  };
  const viewModel = new MenuStackScreenViewModel(
    { getMenuOptionsSync: () => options, navigateToMenuOption } as unknown as ICoordinatorService,
    coordinator as unknown as ICoordinator,
  );
  return { viewModel, options, navigateToMenuOption, leave: () => leave() };
};

const wait = (time: number) => jest.advanceTimersByTimeAsync(time);

test('the menus have the primary pages, and all but fixed ones a route of their own, also after a change', () => {
  const { viewModel, options } = setUp([]);
  options.next([
    page(1, 'home'),
    page(2, 'menu'),
    page(3, 'regions', 'secondary'),
    page(4, 'basics', 'hidden'),
    page(5, ''),
    page(6, 'home'),
  ]);
  const idsOf = (list: Array<{ id?: unknown }>) => list.map(({ id }) => id);
  expect(idsOf(viewModel.viewData.options)).toEqual([1, 2, 6]);
  expect(idsOf(viewModel.viewData.screens)).toEqual([1, 3, 4, 6]);
});

test('a press is covered until shortly after its page has come, and an error is told at once', async () => {
  const { viewModel, navigateToMenuOption } = setUp();
  navigateToMenuOption.mockResolvedValueOnce('home').mockRejectedValueOnce(new Error('Failed to load!'));
  const [entry] = viewModel.viewData.options;
  entry!.onPress();
  await wait(99);
  expect(navigateToMenuOption).not.toHaveBeenCalled();
  await wait(99);
  expect(navigateToMenuOption.mock.calls).toEqual([[1]]);
  expect(viewModel.viewData.loading).toBe(true);
  await wait(2);
  expect(viewModel.viewData.loading).toBe(false);

  entry!.onPress();
  await wait(100);
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'Failed to load!' });
  viewModel.onDismissError();
  expect(viewModel.viewData.error).toBe('');
});

test('what opens is not covered, however long it takes the customer', async () => {
  const { viewModel, navigateToMenuOption, leave } = setUp();
  let finish!: (route: string) => void;
  navigateToMenuOption.mockReturnValue(new Promise((resolve) => (finish = resolve)));
  const isOver = jest.fn();
  void viewModel.navigateTo(page(1, 'home')).then(isOver);
  await wait(100);
  expect(viewModel.viewData.loading).toBe(true);
  leave();
  expect(viewModel.viewData.loading).toBe(false);
  await wait(5000);
  expect(isOver).not.toHaveBeenCalled();
  finish('home');
  await wait(100);
  expect(isOver).toHaveBeenCalled();
});
