import { fireEvent, render, screen } from '@testing-library/react-native';
import { ProfilesListComponent } from './ProfilesListComponent';

const profiles = ['uk', 'aus'].map((keyword) => ({ keyword, title: keyword }));
const updateProfile = jest.fn();
const draw = (profileKeyword: string, horizontal: boolean) =>
  render(
    <ProfilesListComponent
      horizontal={horizontal}
      viewModel={{ viewData: { profiles, profileKeyword }, updateProfile }}
    />,
  );

test.each([false, true])('the selected region is marked, and can be selected again (horizontal: %p)', (horizontal) => {
  draw('', horizontal);
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  screen.unmount();
  draw('aus', horizontal);
  const chosen = screen.getByRole('radio', { checked: true, name: 'aus' });
  expect(chosen).toHaveStyle({ opacity: horizontal ? 0.6 : undefined });
  expect(screen.queryAllByText('Select Your Region')).toHaveLength(horizontal ? 1 : 0);
  fireEvent.press(chosen);
  expect(updateProfile).toHaveBeenLastCalledWith(profiles[1]);
});
