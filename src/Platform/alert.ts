import { Alert } from 'react-native';
import { createAlertQueue, type DrawAlert } from './alertQueue';
import { appState } from './appState';
import { hideSplash, isSplashUp } from './splash';

const draw: DrawAlert = (alert, answered) => {
  // Android loses an alert that is raised while the application is in the background, and the queue would wait for ever.
  void appState.whenActive().then(() => {
    // Android 13 and older show no other window as long as the splash screen is up.
    if (isSplashUp()) hideSplash().catch(() => undefined);
    Alert.alert(
      alert.title,
      alert.message,
      alert.buttons.map((button) => ({ text: button.text, onPress: () => answered(button) })),
      // Gone without an answer: Android has closed the window beneath it.
      { cancelable: false, onDismiss: () => draw(alert, answered) },
    );
  });
};

/** An alert that only its buttons close. Android has room for three of them. */
export const showAlert = createAlertQueue(draw);
