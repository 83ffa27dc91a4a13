import type { IBaseCoordinator } from '../Contracts/navigation';
import { enterContainer, enteredContainer } from './navigationContainer';

interface Authorize<Options> {
  execute(onDismiss: () => unknown, onFinish: () => unknown, options?: Options): Promise<unknown>;
  getIsShowedAuthorized(): boolean;
}

/** Opens the sign-in, and tells whether the user has signed in. Whichever way they leave it, they are back where they were. */
export async function askToSignIn<Options>(
  authorize: Authorize<Options>,
  coordinator: Pick<IBaseCoordinator, 'getRootState' | 'resetState'>,
  options?: Options,
): Promise<boolean> {
  // Where users must sign in, the sign-in takes the place of all screens.
  const screens = coordinator.getRootState();
  // A module that a host has placed may lack the sign-in, which then opens in the application.
  const container = enteredContainer();
  try {
    return await new Promise<boolean>((resolve, reject) => {
      authorize
        .execute(
          () => resolve(false),
          () => resolve(true),
          options,
        )
        .catch(reject);
    });
  } finally {
    if (authorize.getIsShowedAuthorized()) await coordinator.resetState(screens);
    enterContainer(container);
  }
}
