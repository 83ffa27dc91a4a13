import { act, render, screen, within } from '@testing-library/react-native';
import { AccessibilityInfo, View } from 'react-native';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { ICoordinatorType, type Toast } from '#/Core/Frame/Contracts/navigation';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import { enterApplication, outermostContainer } from '#/Core/Frame/Navigation/navigationContainer';
import { submitRouteParams } from '#/Core/Frame/Navigation/routeRegistry';
import { SafeAreaProviderView } from '#/Core/Frame/Navigation/SafeAreaProviderView';
import { ModuleView } from '../Navigator/ModuleView';
import { NavigationWrapperView } from '../Navigator/NavigationWrapperView';
import { ToastView } from './ToastView';

const show = (toasts: Toast[]) => {
  act(() => submitRouteParams(CoreRoutes.toast, toasts));
  return act(() => jest.advanceTimersByTimeAsync(1000));
};
const texts = (place = screen as Pick<typeof screen, 'queryAllByText'>) =>
  place.queryAllByText(/./).map(({ children }) => children[0]);

test('toasts stand in the order of the list, and each is announced once', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  render(<ToastView />);
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(texts()).toEqual([]);
  const toasts = ['One', 'Two', 'Three'].map((text) => ({ id: text, text }));
  await show(toasts.slice(0, 2));
  await show(toasts);
  expect(texts()).toEqual(['One', 'Two', 'Three']);
  await show(toasts.slice(1));
  expect(texts()).toEqual(['Two', 'Three']);
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['One', 'Two', 'Three']);
});

test.each<[Partial<Toast>, object]>([
  [{ type: 'success' }, { color: '#18662F', textAlign: 'center' }],
  [
    { type: 'error', icon: 'kq-check' },
    { color: '#BE271D', textAlign: undefined },
  ],
  [
    { type: 'warning', interactions: [{ action: 'undo', type: 'dense', text: 'Undo' }] },
    { color: '#806800', textAlign: undefined },
  ],
])('%p', async (toast, look) => {
  render(<ToastView />);
  await show([{ id: 'one', text: 'Booked', ...toast }]);
  expect(screen.getByText('Booked')).toHaveStyle(look);
  for (const { text } of toast.interactions ?? []) screen.getByRole('button', { name: text });
});

const Blank = () => null;

test('a module that a host has placed draws what was asked for in it, and the application the rest', async () => {
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  const insets = { top: 0, bottom: 0, left: 0, right: 0 };
  const page = (hasModule: boolean) => (
    <SafeAreaProviderView initialMetrics={{ frame, insets }}>
      <View testID="application">
        <NavigationWrapperView>
          <ToastView />
        </NavigationWrapperView>
      </View>
      <View testID="module">{hasModule && <ModuleView screens={screens} />}</View>
    </SafeAreaProviderView>
  );
  const screens = [{ name: 'form', component: Blank }];
  const { rerender } = render(page(false));
  rerender(page(true));
  const coordinator = fromCore(ICoordinatorType);
  const tell = async (toast: Toast) => {
    await act(() => coordinator.showToast(toast));
    await act(() => jest.advanceTimersByTimeAsync(100));
  };
  const drawn = () => ['application', 'module'].map((place) => texts(within(screen.getByTestId(place))));
  await tell({ text: 'Too long' });
  await tell({ text: 'Signed in', container: outermostContainer() });
  expect(drawn()).toEqual([['Signed in'], ['Too long']]);
  act(enterApplication);
  await tell({ text: 'Copied' });
  expect(drawn()).toEqual([['Signed in', 'Copied'], ['Too long']]);
});
