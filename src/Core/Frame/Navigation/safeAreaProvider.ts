import { Observable } from '../Observables/Observable';

const hasProvider = new Observable(false);

/** Whether a `SafeAreaProviderView` is shown. */
export const getHasSafeAreaProvider = (): Observable<boolean> => hasProvider;
