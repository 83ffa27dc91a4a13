import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { CustomScreenView } from './CustomScreenView';
import { ICustomNavigatorType } from './types';

const navigator = fromCore(ICustomNavigatorType);
const draw = (name: string) => <CustomScreenView name={name} Component={Text} props={{ children: 'Playing' }} />;

test('a custom screen is drawn while its name is shown', async () => {
  const { rerender } = render(draw('player'));
  expect(screen.queryByText('Playing')).toBeNull();
  await act(() => navigator.show('player', {}));
  expect(screen.getByText('Playing')).toBeOnTheScreen();
  rerender(draw('toast'));
  expect(screen.queryByText('Playing')).toBeNull();
  rerender(draw('player'));
  await act(() => navigator.hide('player'));
  expect(screen.queryByText('Playing')).toBeNull();
});
