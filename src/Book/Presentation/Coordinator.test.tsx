import { act, render } from '@testing-library/react-native';
import '#/Core';
import { enterApplication, mountedContainers } from '#/Core/Frame/Navigation/navigationContainer';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import type { BookingPosition } from '../types';
import { BookRoutes } from './BookRoutes';
import { Coordinator } from './Coordinator';

const frame = { x: 0, y: 0, width: 390, height: 844 };
const safeAreaProps = { initialMetrics: { frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } } };
const Blank = () => null;
const screens: ScreenDefinition[] = ['home', ...Object.values(BookRoutes)].map((name) => ({ name, component: Blank }));

test('a booking that is left is told once, and not from one position to the next', async () => {
  const coordinator = new Coordinator();
  const exits: unknown[] = [];
  // Before there is anything to navigate in.
  const stop = coordinator.onDismissBookingProcessListener((exit) => exits.push(exit));
  expect(coordinator.canGoBack()).toBe(false);
  render(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigatorView screens={screens} />
    </NavigationWrapperView>,
  );
  const open = (position: BookingPosition) => act(() => coordinator.navigateToBookingTransaction(7, position));

  await open('configurator');
  expect([coordinator.canGoBack(), coordinator.getIsPrevRouteBooking()]).toEqual([true, false]);
  await open('before_availability');
  expect(coordinator.getCurrentRouteParams()).toMatchObject({
    route: 'before-availability',
    params: { id: 7, position: 'before_availability' },
  });
  expect(coordinator.getIsPrevRouteBooking()).toBe(true);
  expect(exits).toEqual([]);
  await act(() => coordinator.navigateToBookingProcess(8));
  expect(exits).toEqual([{ transaction: 7, route: { name: 'booking-process', params: { id: 8 } } }]);
  const getProcess = () => [coordinator.isProcessShown(), coordinator.isProcessOpen()];
  expect(getProcess()).toEqual([true, true]);
  await act(() => coordinator.navigateToMembership(8));
  expect([coordinator.getIsBookingProcess(), ...getProcess()]).toEqual([true, false, true]);
  await act(() => coordinator.navigate('home'));
  expect(getProcess()).toEqual([false, false]);

  await open('on_summary');
  act(() => void coordinator.dismiss());
  expect(exits).toHaveLength(2);
  stop();
  await open('init');
  await act(() => coordinator.navigateToNewClient(true));
  expect([coordinator.canGoBack(), exits.length]).toEqual([false, 2]);
});

test('one booking is open at a time, also where a host has placed the module beside the application', async () => {
  const coordinator = new Coordinator();
  const navigation = (
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigatorView screens={screens} />
    </NavigationWrapperView>
  );
  render(
    <>
      {navigation}
      {navigation}
    </>,
  );
  const [module, application] = mountedContainers();
  const getRoutes = () => [module, application].map((container) => container?.getCurrentRoute()?.name);
  await act(() => coordinator.navigateToBookingProcess(7));
  await act(() => coordinator.navigateToMembership(7));
  expect(getRoutes()).toEqual([BookRoutes.Membership, 'home']);
  act(enterApplication);
  await act(() => coordinator.navigateToBookingProcess(8));
  expect(getRoutes()).toEqual(['home', BookRoutes.BookingProcess]);
});

test('a position that has no screen is refused', async () => {
  const opening = new Coordinator().navigateToBookingTransaction(7, 'finish' as BookingPosition);
  await expect(opening).rejects.toThrow('No screen for position finish!');
});
