import { Observable } from '../../../Frame/Observables/Observable';

const hasProvider = new Observable(false);

/** Whether an `ActionSheetProviderView` is shown. */
export const getHasActionSheetProvider = (): Observable<boolean> => hasProvider;
