import type { Token } from '#/Core/Frame/Container/types';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import type { TipChoiceItem, TipOption, TipUnit } from '../types';

/** Of what holds the tip's screens, which begins the tip. */
export interface OpeningViewData {
  loading: boolean;
  error: string;
}

export interface IOpeningViewModel {
  readonly viewData: OpeningViewData;
  readonly load: () => Promise<void>;
  readonly dismissError: () => void;
}

export const IRootScreenViewModelType: Token<IOpeningViewModel> = { description: 'IRootScreenViewModel' };

export const ITipModalScreenViewModelType: Token<IOpeningViewModel> = { description: 'ITipModalScreenViewModel' };

export interface StatusScreenViewData extends OpeningViewData {
  tipOptions?: TipChoiceItem;
  /** The buttons at its end. */
  interactions: Interaction[];
}

export interface TipScreenViewData extends StatusScreenViewData {
  /** Whom the tip is for. */
  units: TipUnit[];
}

export interface ITipScreenViewModel {
  readonly viewData: TipScreenViewData;
  readonly onChange: (options: TipOption[]) => void;
  readonly onErrorDismiss: () => void;
}

export const ITipScreenViewModelType: Token<ITipScreenViewModel> = { description: 'ITipScreenViewModel' };

export interface IStatusScreenViewModel {
  readonly viewData: StatusScreenViewData;
  readonly addTip: () => unknown;
  readonly onErrorDismiss: () => void;
}

export const IStatusScreenViewModelType: Token<IStatusScreenViewModel> = { description: 'IStatusScreenViewModel' };
