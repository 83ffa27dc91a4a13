import { Alert } from 'react-native';
import { appState } from '../Device/appState';
import { createAlertQueue, type DrawAlert } from './alertQueue';
import { hideSplash, isSplashUp } from './splash';

const draw: DrawAlert = (alert, answered) => {
  // Android loses an alert that is raised while the application is in the background, and the queue would wait for ever.
  void appState.whenActive().then(() => {
    // Android 13 and older show no other window as long as the splash screen is up.
    if (isSplashUp()) hideSplash().catch(() => undefined);
    const wayOut = alert.buttons.find(({ isWayOut }) => isWayOut);
    const onDismiss = () => {
      if (wayOut && appState.current() === 'active') answered(wayOut);
      // Android has closed the window beneath it.
      else draw(alert, answered);
    };
    Alert.alert(
      alert.title,
      alert.message,
      alert.buttons.map((button) => ({
        text: button.text,
        style: button === wayOut ? 'cancel' : 'default',
        onPress: () => answered(button),
      })),
      { cancelable: !!wayOut, onDismiss },
    );
  });
};

/** Android has room for three buttons. */
export const showAlert = createAlertQueue(draw);
