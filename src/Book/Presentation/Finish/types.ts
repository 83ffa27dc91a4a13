import type { Id, User } from '#/Book/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { PositionViewData } from '../Positions/types';
import type { RatingActions } from './RatingView';

export interface FinishViewData extends PositionViewData {
  /** Absent until loaded, and for guests. */
  user?: User | null;
  /** How many stars are chosen. */
  rate: number;
  maxRate: number;
  comment: string;
  isSubmitedRate: boolean;
}

export interface IFinishScreenViewModel extends RatingActions {
  readonly viewData: FinishViewData;
  readonly init: (id: Id) => Promise<void>;
  /** Goes on where the end of the booking is waited for, else back. */
  readonly onDismiss: () => void;
  readonly onDismissError: () => void;
}

export const IFinishScreenViewModelType: Token<IFinishScreenViewModel> = { description: 'IFinishScreenViewModel' };
