import { AppState as NativeAppState } from 'react-native';
import type { ApplicationState, AppState } from './types';

/** iOS says "unknown" while it starts and "extension" elsewhere: neither is in front of the user. */
const simplified = (state?: string | null): ApplicationState =>
  state === 'active' || state === 'background' ? state : 'inactive';

export const appState: AppState = {
  current: () => simplified(NativeAppState.currentState),

  onChange: (listener) => NativeAppState.addEventListener('change', (state) => listener(simplified(state))),

  whenActive: () =>
    new Promise((resolve) => {
      if (appState.current() === 'active') return resolve();
      const subscription = appState.onChange((state) => {
        if (state !== 'active') return;
        subscription.remove();
        resolve();
      });
    }),
};
