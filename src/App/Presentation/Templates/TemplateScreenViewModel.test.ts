import type { DatetimeFormatting, MenuOption } from '#/App/Data/types';
import { OnPressTemplateItemUseCase } from '#/App/Domain/Templates/OnPressTemplateItemUseCase';
import type { TemplateState } from '#/App/Domain/Templates/types';
import type { ICoordinator, ICoordinatorService } from '#/App/Domain/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { TemplateScreenViewModel } from './TemplateScreenViewModel';

const option: MenuOption = { id: 1, title: 'Home', screen_name: 'home', resource_name: '' };

/**
 * `execute` only marks the state as loading and never ends it, so a test decides when and how the
 * load is over.
 */
function create() {
  const state = new Observable<TemplateState>();
  const navigateToDeepLink = jest.fn(async (link: string) => link);
  const viewModel = new TemplateScreenViewModel(
    new OnPressTemplateItemUseCase({ navigateToDeepLink } as Partial<ICoordinatorService> as ICoordinatorService),
    { state, execute: () => state.next({ ...state.value, loading: true }), preload: jest.fn() },
    { execute: jest.fn() },
    { execute: () => new Observable<DatetimeFormatting | null>({ format: 'DD.MM.' }) },
    { onLeave: () => () => {} } as Partial<ICoordinator> as ICoordinator,
  );
  return { state, navigateToDeepLink, viewModel };
}

test('a page is covered only as long as there is nothing to read', () => {
  const { state, viewModel } = create();
  viewModel.getTemplate('home', 1);
  expect(viewModel.viewData).toMatchObject({ loading: true, template: [] });
  // Still loading, but with one section to read: the cover goes although the load has not ended.
  state.next({ loading: true, data: { option, content: [{ template: 'text' }] } });
  expect(viewModel.viewData).toMatchObject({ loading: false, option, template: [{ template: 'text' }] });
});

test('a pull lasts until the page has loaded, and tells what went wrong', async () => {
  const { state, viewModel } = create();
  // Not awaited yet: the promise settles only after the state below has stopped loading, and
  // waiting here would never end.
  const refreshed = viewModel.refresh('home', 1);
  expect(viewModel.viewData.refreshing).toBe(true);
  state.update({ loading: false, error: { message: 'Closed' } });
  await refreshed;
  expect(viewModel.viewData).toMatchObject({ refreshing: false, error: 'Closed' });
});

test('what is pressed opens its link, or tells that it has none', async () => {
  const { state, viewModel, navigateToDeepLink } = create();
  // No option has arrived, so this press is dropped. That is why its link is missing from the
  // calls expected below.
  await viewModel.onPress({ deep_link: 'too early' });
  state.next({ loading: false, data: { option, content: [] } });
  // Left pending on purpose, as the cover must be up at once, before the link is followed.
  const opened = viewModel.onPress({ deep_link: 'screen=more' });
  expect(viewModel.viewData.loading).toBe(true);
  await opened;
  expect(navigateToDeepLink.mock.calls).toEqual([['screen=more']]);
  // Without a link the press ends in an error for the customer, and the cover is gone again.
  await viewModel.onPress({ title: 'Sleep' });
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'Item failed to open!' });
});
