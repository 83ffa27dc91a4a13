import { act, render, screen, userEvent } from '@testing-library/react-native';
import { PreferencesModuleComponentFactory } from '#/Preferences';
import { createChoices } from '../Data/preferenceChoices';

const Card = PreferencesModuleComponentFactory.create();
const choices = createChoices({ email: true }, { email_input_label: 'E-mail' });

test('the owner gets the values of each save that succeeds, and a save needs no owner', async () => {
  const values = { preferences: { email: 0 } };
  const save = jest.fn(async () => values);
  const viewModel = { viewData: { loading: false, error: '', choices }, onUpdate: save };
  const onUpdate = jest.fn();
  const { rerender } = render(<Card viewModel={viewModel} onUpdate={onUpdate} />);
  const press = () => userEvent.setup().press(screen.getByRole('switch', { name: 'E-mail' }));

  await press();
  save.mockRejectedValueOnce(new Error('Too busy'));
  await press();
  expect(onUpdate.mock.calls).toEqual([[values]]);

  rerender(<Card viewModel={viewModel} />);
  await press();
  await act(async () => undefined);
  expect(save.mock.calls).toEqual(Array(3).fill(['email', 0]));
});
