import type { Token } from '#/Core/Frame/Container/types';
import type { ModuleEvent } from '#/Core/Frame/Contracts/events';
import type { Observable } from '#/Core/Frame/Observables/Observable';

/** Why a customer may want to delete the account, as the business puts it. */
export interface DeleteReason {
  label: string;
  /** Chosen from the start. */
  selected?: boolean;
  /** Offers a field for a comment. */
  requires_comment?: boolean;
}

export interface IAccountConfigurationRepository {
  getDeleteReasons(): Promise<Observable<DeleteReason[]>>;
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
