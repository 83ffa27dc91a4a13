import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import type { OpenTip } from '../Domain/OpenTip';
import type { TipChoiceItem, TipOption } from '../types';

export interface ILeavingViewModel {
  /**
   * The close button and the system's way back: out of the tip, whatever is open of it, or back to the options when a tip
   * could not be sent.
   */
  readonly onDismiss: () => void;
}

/** What the views do that hold the tip's screens: they begin the tip. */
export interface IOpeningViewModel extends ILeavingViewModel {
  readonly open: OpenTip;
  readonly viewData: LoadingViewData;
  /** Begins the tip. The view calls it, once there is a navigator for the tip's screens. */
  readonly load: () => Promise<void>;
  readonly dismissError: () => void;
}

export const IRootScreenViewModelType: Token<IOpeningViewModel> = { description: 'IRootScreenViewModel' };

export const ITipModalScreenViewModelType: Token<IOpeningViewModel> = { description: 'ITipModalScreenViewModel' };

/** What the screens of the options and of the status show. */
export interface TipPageViewData extends LoadingViewData {
  tipOptions?: TipChoiceItem;
  /** The buttons at its end. */
  interactions: Interaction[];
}

export interface ITipPageViewModel extends ILeavingViewModel {
  readonly viewData: TipPageViewData;
  /** Shows this tip, and acts on it. */
  readonly follow: (open: OpenTip) => void;
  readonly onErrorDismiss: () => void;
}

export interface ITipScreenViewModel extends ITipPageViewModel {
  readonly onChange: (options: TipOption[]) => void;
}

export const ITipScreenViewModelType: Token<ITipScreenViewModel> = { description: 'ITipScreenViewModel' };

export interface IStatusScreenViewModel extends ITipPageViewModel {
  readonly addTip: () => unknown;
}

export const IStatusScreenViewModelType: Token<IStatusScreenViewModel> = { description: 'IStatusScreenViewModel' };
