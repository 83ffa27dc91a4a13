import type { ReactElement } from 'react';
import { Observable } from '#/Core/Frame/Observables/Observable';

/**
 * A dialog that goes on although the screen that has opened it is gone: a link can replace that while a payment is under
 * way. `NavigationRoot` draws it above all screens until it is taken away here.
 */
export const keptDialog = new Observable<ReactElement | undefined>(undefined);
