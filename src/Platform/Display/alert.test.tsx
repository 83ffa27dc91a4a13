/*
 * Runs the phone's alerts against a mocked `Alert.alert`, with the test playing the part of
 * Android. Setting `AppState.currentState` and calling the listener registered last moves the
 * application between background and front. `raised` then reads the latest alert and answers or
 * dismisses it. Both tests share one queue, so an alert left open by the first would block the
 * second.
 */
import { Alert, AppState } from 'react-native';
import { showAlert } from './alert';
import { isSplashUp } from './splash';

/** What Android does with an alert: it can be answered, or go together with the window of the application. */
const raised = () => {
  const [title, , buttons, options] = jest.mocked(Alert.alert).mock.lastCall!;
  return {
    title,
    canBeLeft: options!.cancelable,
    press: () => buttons![0]!.onPress!(),
    disappear: () => options!.onDismiss!(),
  };
};

beforeAll(() => void jest.spyOn(Alert, 'alert').mockImplementation());

test('an alert waits until the application is in front, and comes back when its window was closed', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  AppState.currentState = 'background';
  showAlert({ title: 'First' });
  showAlert({ title: 'Second' });
  // Lets pending promises run, as an alert is raised only after `whenActive` has completed.
  await jest.advanceTimersByTimeAsync(0);
  expect(Alert.alert).not.toHaveBeenCalled();
  expect(isSplashUp()).toBe(true);

  AppState.currentState = 'active';
  listen.mock.lastCall![1]('active');
  await jest.advanceTimersByTimeAsync(0);
  // Older Android would show nothing of the alert.
  expect(isSplashUp()).toBe(false);
  // Without a way out, a dismissal is no answer: the same alert is drawn again and "Second" keeps
  // waiting.
  raised().disappear();
  await jest.advanceTimersByTimeAsync(0);
  expect(Alert.alert).toHaveBeenCalledTimes(2);
  expect(raised().title).toBe('First');

  raised().press();
  await jest.advanceTimersByTimeAsync(0);
  expect(raised().title).toBe('Second');
  raised().press();
});

test('a question is left by its way out alone, and not when Android closes its window', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const cancel = jest.fn();
  AppState.currentState = 'active';
  showAlert({
    title: 'Where from?',
    buttons: [{ text: 'Gallery' }, { text: 'Cancel', isWayOut: true, onPress: cancel }],
  });
  showAlert({ title: 'Next' });
  await jest.advanceTimersByTimeAsync(0);
  // The state at the moment of the dismissal decides: in the background it counts as a closed
  // window, so `cancel` must not run.
  AppState.currentState = 'background';
  raised().disappear();
  AppState.currentState = 'active';
  listen.mock.lastCall![1]('active');
  await jest.advanceTimersByTimeAsync(0);
  expect(raised()).toMatchObject({ title: 'Where from?', canBeLeft: true });
  expect(cancel).not.toHaveBeenCalled();
  // Now in front, the same dismissal counts as pressing "Cancel".
  raised().disappear();
  expect(cancel).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(0);
  expect(raised()).toMatchObject({ title: 'Next', canBeLeft: false });
});
