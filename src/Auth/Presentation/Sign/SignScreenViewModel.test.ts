import type { ICoordinatorService } from '#/Auth/Domain/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { SignScreenViewModel } from './SignScreenViewModel';

const setUp = (isRequired = false, hasWayBack = false) => {
  const required = new Observable(isRequired);
  const dismissAuth = jest.fn(() => Promise.resolve(''));
  const service = { dismissAuth, hasWayBack } as Partial<ICoordinatorService> as ICoordinatorService;
  return { viewModel: new SignScreenViewModel(service, { execute: () => required }), required, dismissAuth };
};

test('the route chooses what is shown; without a choice it is the welcome', () => {
  const { viewModel } = setUp();
  viewModel.onRouteParams({ screen: 'sign-up', referral_code: 'ANNA25' });
  expect(viewModel.viewData).toMatchObject({ tab: 'sign-up', code: 'ANNA25' });
  viewModel.onRouteParams(undefined);
  expect(viewModel.viewData.tab).toBe('sign-up');
  viewModel.onRouteParams({});
  expect(viewModel.viewData).toMatchObject({ tab: 'welcome', code: '' });
});

test('the customer waits for the form that they see, not for the other one', () => {
  const { viewModel } = setUp();
  viewModel.onRouteParams({ screen: 'sign-in' });
  viewModel.onStartLoading('sign-in');
  expect(viewModel.isBusy).toBe(true);
  viewModel.onTabChange('sign-up');
  viewModel.onEndLoading('sign-up');
  expect(viewModel.isBusy).toBe(false);
  viewModel.onTabChange('sign-in');
  expect(viewModel.isBusy).toBe(true);
  viewModel.onEndLoading('sign-in');
  expect(viewModel.isBusy).toBe(false);
});

test('the screen is left once, never during a sign-in, and not at all where the customer must sign in', async () => {
  const { viewModel, required, dismissAuth } = setUp(true);
  await viewModel.onDismissAuth();
  required.next(false);
  viewModel.onRouteParams({ screen: 'sign-in' });
  viewModel.onStartLoading('sign-in');
  await viewModel.onDismissAuth();
  expect(dismissAuth).not.toHaveBeenCalled();
  viewModel.onEndLoading('sign-in');
  await Promise.all([viewModel.onDismissAuth(), viewModel.onDismissAuth()]);
  expect(dismissAuth).toHaveBeenCalledTimes(1);
});

test.each([false, true])('who must sign in can go back only to a step before: %s', async (hasWayBack) => {
  const { viewModel, dismissAuth } = setUp(true, hasWayBack);
  await viewModel.onDismissAuth();
  await viewModel.onDismissAuth(true);
  expect(dismissAuth.mock.calls).toEqual(hasWayBack ? [[true]] : []);
});

test('a failure to leave is told, and the next try goes ahead', async () => {
  const { viewModel, dismissAuth } = setUp();
  dismissAuth.mockRejectedValueOnce(new Error('Connection error'));
  await viewModel.onDismissAuth();
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'Connection error' });
  viewModel.onErrorDismiss();
  expect(viewModel.viewData.error).toBe('');
  await viewModel.onDismissAuth();
  expect(dismissAuth).toHaveBeenCalledTimes(2);
});
