import type { Token } from '#/Core/Frame/Container/types';
import type { IBaseCoordinator, Interaction } from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { TipChoiceItem, TipOption, WireTipChoice } from '../types';

/** What a tip's screen shows. */
export interface TipState {
  tip: TipChoiceItem;
  /** Its buttons, whose `action` is "tryAgain", "send" or "continue". */
  interactions: Interaction[];
}

export interface IGetTipStateUseCase {
  execute(): Observable<TipState | undefined>;
  getTipState(tip: TipChoiceItem): TipState;
}

export const IGetTipStateUseCaseType: Token<IGetTipStateUseCase> = { description: 'IGetTipStateUseCase' };

export interface ISetTipOptionUseCase {
  execute(options: TipOption[]): TipOption[];
}

export const ISetTipOptionUseCaseType: Token<ISetTipOptionUseCase> = { description: 'ISetTipOptionUseCase' };

export interface ISendTipUseCase {
  execute(): Promise<Observable<TipChoiceItem | undefined>>;
}

export const ISendTipUseCaseType: Token<ISendTipUseCase> = { description: 'ISendTipUseCase' };

export interface ITryAgainUseCase {
  execute(): Promise<unknown>;
}

export const ITryAgainUseCaseType: Token<ITryAgainUseCase> = { description: 'ITryAgainUseCase' };

/** Ends the tip and hands it back to the booking. */
export interface IContinueUseCase {
  execute(): WireTipChoice;
}

export const IContinueUseCaseType: Token<IContinueUseCase> = { description: 'IContinueUseCase' };

export interface IAddTipUseCase {
  execute(): Promise<string>;
}

export const IAddTipUseCaseType: Token<IAddTipUseCase> = { description: 'AddTipUseCase' };

export interface ICoordinator extends IBaseCoordinator {
  showToTip(): Promise<string>;
  navigateToTip(mode?: string): Promise<string>;
  navigateToStatus(): Promise<string>;
  getIsTipModal(): boolean;
  dismissTip(): void;
}

export const ICoordinatorType: Token<ICoordinator> = { description: 'ITipCoordinator' };

/** Opens the tip and decides which of its screens shows. */
export interface ICoordinatorService {
  showToTip(): Promise<string>;
  /** Whether the last opening has found a tip. */
  getIsInitialized(): boolean;
  init(): Promise<string>;
  navigateToTip(mode?: string): Promise<string>;
  navigateToStatus(): Promise<string>;
  dismiss(): string;
}

export const ICoordinatorServiceType: Token<ICoordinatorService> = { description: 'ITipCoordinatorService' };
