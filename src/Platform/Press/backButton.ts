import { BackHandler } from 'react-native';
import type { Subscription } from '../types';

/** Takes the back press until removed. The newest listener has it; it goes further only if that answers with false. */
export const onBackPress = (listener: () => unknown): Subscription =>
  BackHandler.addEventListener('hardwareBackPress', () => listener() !== false);
