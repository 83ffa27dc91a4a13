import type { Token } from '#/Core/Frame/Container/types';
import type { ModuleEvent } from '#/Core/Frame/Contracts/events';
import type { Reason } from '#/Core/Frame/Helpers/createReasons';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface IAccountConfigurationRepository {
  getDeleteReasons(): Promise<Observable<Reason[]>>;
  /** Whether the business sells a membership. */
  getHasMembership(): Observable<boolean>;
}

export const IAccountConfigurationRepositoryType: Token<IAccountConfigurationRepository> = {
  description: 'IAccountConfigurationRepository',
};

/** Tells the host on the account's channel. Each operation answers with what it has sent. */
export interface IAccountEventsRepository {
  /** From the screen that does nothing else. */
  sendChangePasswordEvent(): ModuleEvent;
  /** From the card in the account settings. */
  sendAccountDetailsChangePasswordEvent(): ModuleEvent;
  sendLogoutEvent(): ModuleEvent;
}

export const IAccountEventsRepositoryType: Token<IAccountEventsRepository> = {
  description: 'IAccountEventsRepository',
};

export interface IAccountPayloadRepository {
  /** Whether the host draws the frame around the account details itself. */
  getEmbedded(): Observable<boolean>;
}

export const IAccountPayloadRepositoryType: Token<IAccountPayloadRepository> = {
  description: 'IAccountPayloadRepository',
};
