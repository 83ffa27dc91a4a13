import type { Token } from '#/Core/Frame/Container/types';
import type { IBaseCoordinator, Interaction } from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { AnalyticEventParams } from '../Data/types';
import type { TipChoiceItem, TipOption } from '../types';

/** What a tip's screen shows. */
export interface TipState {
  tip: TipChoiceItem;
  /** Its buttons, whose `action` is "tryAgain", "send" or "continue". */
  interactions: Interaction[];
}

export interface IGetTipStateUseCase {
  /** Empty while no tip is open. */
  execute(): Observable<TipState | undefined>;
}

export const IGetTipStateUseCaseType: Token<IGetTipStateUseCase> = { description: 'IGetTipStateUseCase' };

export interface ISetTipOptionUseCase {
  execute(options: TipOption[]): void;
}

export const ISetTipOptionUseCaseType: Token<ISetTipOptionUseCase> = { description: 'ISetTipOptionUseCase' };

export interface ISendTipUseCase {
  /** Completes also when the tip was refused, which the status page tells, or an amount is out of its limits or no number. */
  execute(): Promise<void>;
}

export const ISendTipUseCaseType: Token<ISendTipUseCase> = { description: 'ISendTipUseCase' };

export interface ITryAgainUseCase {
  /** Sends the tip, or opens it when that is what has failed. */
  execute(): Promise<void>;
}

export const ITryAgainUseCaseType: Token<ITryAgainUseCase> = { description: 'ITryAgainUseCase' };

export interface IContinueUseCase {
  /** Ends the tip, and hands it back to the booking that it came from. */
  execute(): void;
}

export const IContinueUseCaseType: Token<IContinueUseCase> = { description: 'IContinueUseCase' };

export interface IAddTipUseCase {
  /** From the thanks back to the options, for a further tip. */
  execute(): Promise<string>;
}

export const IAddTipUseCaseType: Token<IAddTipUseCase> = { description: 'AddTipUseCase' };

export interface IGetAnalyticEventParamsUseCase {
  execute(options?: readonly TipOption[]): AnalyticEventParams;
}

export const IGetAnalyticEventParamsUseCaseType: Token<IGetAnalyticEventParamsUseCase> = {
  description: 'IGetAnalyticEventParamsUseCase',
};

export interface ICoordinator extends IBaseCoordinator {
  showToTip(): Promise<string>;
  navigateToTip(mode?: string): Promise<string>;
  navigateToStatus(): Promise<string>;
  /** Whether the tip lies over the application's screens. Otherwise a host has placed it somewhere by itself. */
  getIsTipModal(): boolean;
  getIsStatus(): boolean;
  /** Closes it, whatever is open in it. */
  dismissTip(): void;
}

export const ICoordinatorType: Token<ICoordinator> = { description: 'ITipCoordinator' };

/** Loads the tip and decides which of its screens shows. */
export interface ICoordinatorService {
  /** Whether the last opening has found a tip. */
  getIsInitialized(): boolean;
  /** Takes the tip that the payload names, and opens its first page. */
  init(): Promise<void>;
  navigateToTip(mode?: string): Promise<string>;
  navigateToStatus(): Promise<string>;
  /** Out of the tip, or back to the options when it could not be sent. */
  dismiss(): void;
  /** For what waits for the server: the answer tells whether the customer is still at the tip that is open now. */
  createTipCheck(): () => boolean;
}

export const ICoordinatorServiceType: Token<ICoordinatorService> = { description: 'ITipCoordinatorService' };
