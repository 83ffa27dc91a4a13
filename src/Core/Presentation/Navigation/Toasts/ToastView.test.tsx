import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import type { Toast } from '#/Core/Frame/Contracts/navigation';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import { submitRouteParams } from '#/Core/Frame/Navigation/routeRegistry';
import { ToastView } from './ToastView';

const show = (toasts: Toast[]) => {
  act(() => submitRouteParams(CoreRoutes.toast, toasts));
  return act(() => jest.advanceTimersByTimeAsync(1000));
};
const texts = () => screen.queryAllByText(/./).map(({ children }) => children[0]);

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
