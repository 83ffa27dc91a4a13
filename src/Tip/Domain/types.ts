import type { Token } from '#/Core/Frame/Container/types';
import type { IBaseCoordinator, Interaction } from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { TipChoiceItem, TipOption } from '../types';
import type { OpenTip } from './OpenTip';

/** What a tip's screen shows. */
export interface TipState {
  tip: TipChoiceItem;
  /** Its buttons, whose `action` is "tryAgain", "send" or "continue". */
  interactions: Interaction[];
}

export interface IGetTipStateUseCase {
  /** Empty while the tip is. */
  execute(open: OpenTip): Observable<TipState | undefined>;
}

export const IGetTipStateUseCaseType: Token<IGetTipStateUseCase> = { description: 'IGetTipStateUseCase' };

export interface ISetTipOptionUseCase {
  execute(open: OpenTip, options: TipOption[]): void;
}

export const ISetTipOptionUseCaseType: Token<ISetTipOptionUseCase> = { description: 'ISetTipOptionUseCase' };

export interface ISendTipUseCase {
  /** Completes also when the tip was refused, which the status page tells, or an amount is out of its limits or no number. */
  execute(open: OpenTip): Promise<void>;
}

export const ISendTipUseCaseType: Token<ISendTipUseCase> = { description: 'ISendTipUseCase' };

export interface ITryAgainUseCase {
  /** Sends the tip, or opens it when that is what has failed. */
  execute(open: OpenTip): Promise<void>;
}

export const ITryAgainUseCaseType: Token<ITryAgainUseCase> = { description: 'ITryAgainUseCase' };

export interface IContinueUseCase {
  /** Ends the tip, and hands it back to the booking that it came from. */
  execute(open: OpenTip): void;
}

export const IContinueUseCaseType: Token<IContinueUseCase> = { description: 'IContinueUseCase' };

export interface IAddTipUseCase {
  /** From the thanks back to the options, for a further tip. */
  execute(open: OpenTip): Promise<string>;
}

export const IAddTipUseCaseType: Token<IAddTipUseCase> = { description: 'AddTipUseCase' };

export interface ICoordinator extends IBaseCoordinator {
  showToTip(): Promise<string>;
  navigateToTip(open: OpenTip): Promise<string>;
  navigateToStatus(open: OpenTip): Promise<string>;
  /** Closes the one over the application's screens, whatever is open in it. */
  dismissTip(): void;
}

export const ICoordinatorType: Token<ICoordinator> = { description: 'ITipCoordinator' };

/** Loads the tip and decides which of its screens shows. */
export interface ICoordinatorService {
  /** Takes what the tip was opened with, and opens its first page. */
  init(open: OpenTip): Promise<void>;
  navigateToTip(open: OpenTip): Promise<string>;
  navigateToStatus(open: OpenTip): Promise<string>;
  /** Out of the tip, or back to the options when it could not be sent. */
  dismiss(open: OpenTip): void;
}

export const ICoordinatorServiceType: Token<ICoordinatorService> = { description: 'ITipCoordinatorService' };
