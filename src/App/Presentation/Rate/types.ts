import type { RateItem, RateQuestionnaire, RateSection } from '#/App/Data/Rate/types';
import type { Id } from '#/App/Data/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface RateViewData extends LoadingViewData {
  /** The questions with the answers given so far. */
  dto?: RateQuestionnaire;
}

export interface IRateScreenViewModel {
  readonly viewData: RateViewData;
  readonly getRateOptions: (id: Id) => Promise<void>;
  /** Answers a question: every icon up to the pressed one counts. */
  readonly sectionRated: (section: RateSection, item: RateItem) => void;
  readonly submit: (id: Id) => Promise<void>;
  readonly close: () => void;
  readonly onErrorDismiss: () => void;
}

export const IRateScreenViewModelType: Token<IRateScreenViewModel> = { description: 'IRateScreenViewModel' };
