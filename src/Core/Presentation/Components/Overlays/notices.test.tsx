import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { updateWindowSize } from '#/Core/Frame/Theme/screen';
import { NotificationView } from './NotificationView';
import { SidebarView } from './SidebarView';

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

test('a notice comes to the front once it has faded in, and never when it was taken back before', async () => {
  const draw = (enabled: boolean) => <NotificationView value={{ enabled, text: 'Saved' }} />;
  render(draw(true));
  await pass(200);
  screen.update(draw(false));
  await pass(200);
  expect(screen.root).toHaveStyle({ zIndex: -1 });
  screen.update(draw(true));
  await pass(310);
  expect(screen.root).toHaveStyle({ zIndex: 1 });
});

test.each([
  [767, 'right', { maxWidth: undefined, alignSelf: undefined }],
  [768, 'right', { maxWidth: 435, alignSelf: 'flex-end' }],
  [768, 'left', { maxWidth: 435, alignSelf: 'flex-start' }],
] as const)('in a window %d wide a sidebar stands at the %s', (width, align, look) => {
  updateWindowSize({ width, height: 900 });
  render(
    <SidebarView visible align={align}>
      <Text>Before you go</Text>
    </SidebarView>,
  );
  expect(screen.getByText('Before you go').parent?.parent).toHaveStyle({ width: '100%', ...look });
});
