import { Alert, AppState } from 'react-native';
import { showAlert } from './alert';
import { isSplashUp } from './splash';

/** What Android does with an alert: it can be answered, or go together with the window of the application. */
const raised = () => {
  const [title, , buttons, options] = jest.mocked(Alert.alert).mock.lastCall!;
  return { title, press: () => buttons![0]!.onPress!(), closeWindow: () => options!.onDismiss!() };
};

test('an alert waits until the application is in front, and comes back when its window was closed', async () => {
  jest.spyOn(Alert, 'alert').mockImplementation();
  const listen = jest.spyOn(AppState, 'addEventListener');
  AppState.currentState = 'background';
  showAlert({ title: 'First' });
  showAlert({ title: 'Second' });
  await jest.advanceTimersByTimeAsync(0);
  expect(Alert.alert).not.toHaveBeenCalled();
  expect(isSplashUp()).toBe(true);

  AppState.currentState = 'active';
  listen.mock.lastCall![1]('active');
  await jest.advanceTimersByTimeAsync(0);
  // Older Android would show nothing of the alert.
  expect(isSplashUp()).toBe(false);
  raised().closeWindow();
  await jest.advanceTimersByTimeAsync(0);
  expect(Alert.alert).toHaveBeenCalledTimes(2);
  expect(raised().title).toBe('First');

  raised().press();
  await jest.advanceTimersByTimeAsync(0);
  expect(raised().title).toBe('Second');
});
