import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import '#/Core';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import { OpenTip } from '#/Tip/Domain/OpenTip';
import { Coordinator } from './Coordinator';
import { TipRoutes } from './TipRoutes';

const frame = { x: 0, y: 0, width: 390, height: 844 };
const safeAreaProps = { initialMetrics: { frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } } };
const page = (name: string): ScreenDefinition => {
  const Page = () => <Text>{name}</Text>;
  return { name, component: Page };
};
const pages = [TipRoutes.TipNormal, TipRoutes.TipCompact, TipRoutes.TipStatus].map(page);
const opened = jest.fn();

function Modal() {
  useEffect(() => void opened(), []);
  return <NavigatorView screens={[page('blank'), ...pages]} />;
}

test('a tip opens its pages within itself, begins anew with each opening and closes whole', async () => {
  const coordinator = new Coordinator();
  render(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigatorView screens={[page('booking'), ...pages, { name: TipRoutes.TipModal, component: Modal }]} />
    </NavigationWrapperView>,
  );
  await act(() => coordinator.showToTip());
  const open = new OpenTip({ mode: 'compact' }, true);
  await act(() => coordinator.navigateToStatus(open));
  await act(() => coordinator.navigateToTip(open));
  expect(coordinator.getCurrentRoute()).toBe('tip-compact');
  expect(screen.getByText('booking', { includeHiddenElements: true })).toBeTruthy();

  await act(() => coordinator.showToTip());
  expect([coordinator.getCurrentRoute(), opened.mock.calls.length]).toEqual(['blank', 2]);
  await act(() => coordinator.navigateToTip(new OpenTip({}, true)));
  act(() => coordinator.dismissTip());
  expect([coordinator.getCurrentRoute(), coordinator.getIsShowedRoute(TipRoutes.TipModal)]).toEqual(['booking', false]);
  // There may be none.
  act(() => coordinator.dismissTip());
  expect(coordinator.getCurrentRoute()).toBe('booking');
});
