import { BackHandler } from 'react-native';

import type { Subscription } from './types';

/** Takes the back press until removed. The newest listener has it, and it goes no further. */
export const onBackPress = (listener: () => void): Subscription =>
  BackHandler.addEventListener('hardwareBackPress', () => {
    listener();
    return true;
  });
