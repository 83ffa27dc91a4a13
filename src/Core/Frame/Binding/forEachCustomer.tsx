import { useState, type ComponentType } from 'react';
import { fromCore } from '../Application/fromCore';
import { IAuthRepositoryType } from '../Contracts/session';
import { useObservable } from '../Observables/useObservable';

/** The id of the present session: an empty text once the customer has signed out, and nothing before the first one. */
export function useSession(): string | undefined {
  const [sid] = useState(() => fromCore(IAuthRepositoryType).getSID());
  return useObservable(sid);
}

/** Makes the view anew for each session, with its view model. After a sign-out there is none until the next customer comes. */
export const forEachCustomer = <P extends object>(View: ComponentType<P>) =>
  function CustomersView(props: P) {
    const session = useSession();
    return session === '' ? null : <View key={session} {...props} />;
  };
