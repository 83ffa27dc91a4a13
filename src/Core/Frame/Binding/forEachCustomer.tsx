import { useState, type ComponentType } from 'react';
import { fromCore } from '../Application/fromCore';
import { IAuthRepositoryType } from '../Contracts/session';
import { useObservable } from '../Observables/useObservable';

/** Another text for each session, for what has to be loaded anew for the next customer. */
export function useSession(): string {
  const [sid] = useState(() => fromCore(IAuthRepositoryType).getSID());
  return useObservable(sid) ?? '';
}

/** Makes the view anew for each session, with its view model. */
export const forEachCustomer = <P extends object>(View: ComponentType<P>) =>
  function CustomersView(props: P) {
    return <View key={useSession()} {...props} />;
  };
