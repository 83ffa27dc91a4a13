import { useObservable } from '../Observables/useObservable';
import { getIsLandscape, getScreenOffset } from './screen';
import type { ScreenOffset } from './types';

export const useScreenOrientation = (): { offset: ScreenOffset; isLandscape: boolean } => ({
  offset: useObservable(getScreenOffset()),
  isLandscape: useObservable(getIsLandscape()),
});
