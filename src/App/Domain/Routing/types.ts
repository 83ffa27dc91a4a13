import type { Id, MenuOption } from '#/App/Data/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { IncomingAddress } from '../Start/types';
import type { DeepLinkParams } from './readDeepLink';

/** Opens what links and the entries of the menus lead to. Each method completes with the route that is open then. */
export interface ILinkService {
  /** What items carry: "screen=menu&element_id=12", or an address outside. */
  openDeepLink(link: string): Promise<string>;
  openDeepLinkParams(params: DeepLinkParams): Promise<string>;
  /** A destination or a page of that name. `option` is the menu option that leads there, if one does. */
  openScreen(name: string, option?: MenuOption): Promise<string>;
  /** One element of a destination. Where the name has none, the id is that of a page. */
  openElement(name: string, id: Id): Promise<string>;
  /** What an address from outside names: one element where it can, else the screen. Fails when there is no such thing. */
  openNamed(named: Pick<IncomingAddress, 'screen' | 'elementId'>): Promise<string>;
  openMenuOption(id: Id, reset?: boolean): Promise<string>;
  /** Outside the application. */
  openOutside(address: string): Promise<string>;
}

export const ILinkServiceType: Token<ILinkService> = { description: 'ILinkService' };

/** What can open under one name: a screen, one element such as a film, or both. */
export interface Destination {
  open?: (option?: MenuOption) => Promise<string>;
  /** What an element has to have before it opens. */
  loadElement?: (id: Id) => Promise<unknown>;
  openElement?: (id: Id) => Promise<string>;
}

/** The names that links, and menu options as their type, have for everything besides the studio's pages. */
export interface IDestinations {
  find(name: string | undefined): Destination;
}

export const IDestinationsType: Token<IDestinations> = { description: 'IDestinations' };

// Ways through the application that take several steps. Each completes with the route that is open then.

export interface IOpenBookingUseCase {
  /** Completes when the booking is over. Without a service the customer chooses one first. */
  execute(serviceId?: Id): Promise<string>;
}

export const IOpenBookingUseCaseType: Token<IOpenBookingUseCase> = { description: 'IOpenBookingUseCase' };

export interface IOpenAccountUseCase {
  /** Guests sign in first. The title becomes that of the screen. */
  execute(title?: string): Promise<string>;
}

export const IOpenAccountUseCaseType: Token<IOpenAccountUseCase> = { description: 'IOpenAccountUseCase' };

export interface IOpenSignInUseCase {
  /**
   * Completes when the sign-in is open. `next` runs once the customer has signed in, `onDismiss` when they have left
   * without; either way they are back where they were. With the code of somebody's invitation the sign-up opens.
   */
  execute(next?: () => Promise<unknown>, onDismiss?: () => Promise<unknown>, referral_code?: string): Promise<string>;
}

export const IOpenSignInUseCaseType: Token<IOpenSignInUseCase> = { description: 'IOpenSignInUseCase' };

export interface ISignOutUseCase {
  execute(): Promise<string>;
}

export const ISignOutUseCaseType: Token<ISignOutUseCase> = { description: 'ISignOutUseCase' };

export interface IRequireSignInUseCase {
  /** Lets guests sign in, and resolves with whether the customer is signed in then. */
  execute(): Promise<boolean>;
}

export const IRequireSignInUseCaseType: Token<IRequireSignInUseCase> = { description: 'IRequireSignInUseCase' };

export interface IRequireNotificationPermissionsUseCase {
  /**
   * Completes when the question is on the screen. `next` follows the answer; without it the question closes. With `reset`
   * it is the only screen left.
   */
  execute(next?: () => Promise<unknown>, reset?: boolean): Promise<string>;
}

export const IRequireNotificationPermissionsUseCaseType: Token<IRequireNotificationPermissionsUseCase> = {
  description: 'IRequireNotificationPermissionsUseCase',
};
