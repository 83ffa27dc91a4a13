import type { Id } from '#/App/Data/types';
import type { Token } from '#/Core/Frame/Container/types';

// Ways through the application that take several steps. Each completes with the route that is open then.

export interface IOpenBookingUseCase {
  /** Completes when the booking is over. Without a service the customer chooses one first. */
  execute(serviceId?: Id): Promise<string>;
}

export const IOpenBookingUseCaseType: Token<IOpenBookingUseCase> = { description: 'IOpenBookingUseCase' };

export interface IOpenSignInUseCase {
  /** Completes when the sign-in is open. `next` follows for whoever has signed in. */
  execute(next?: () => Promise<unknown>): Promise<string>;
}

export const IOpenSignInUseCaseType: Token<IOpenSignInUseCase> = { description: 'IOpenSignInUseCase' };

export interface ISignOutUseCase {
  execute(): Promise<string>;
}

export const ISignOutUseCaseType: Token<ISignOutUseCase> = { description: 'ISignOutUseCase' };

export interface IRequireNotificationPermissionsUseCase {
  /** Completes when the question is on the screen. */
  execute(): Promise<string>;
}

export const IRequireNotificationPermissionsUseCaseType: Token<IRequireNotificationPermissionsUseCase> = {
  description: 'IRequireNotificationPermissionsUseCase',
};
