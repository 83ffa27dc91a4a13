import { Alert } from 'react-native';

import { createAlertQueue } from './alertQueue';

/** An alert that only its buttons close. Android has room for three of them. */
export const showAlert = createAlertQueue(({ title, message, buttons }, answered) =>
  Alert.alert(
    title,
    message,
    buttons.map((button) => ({ text: button.text, onPress: () => answered(button) })),
    { cancelable: false },
  ),
);
