import type { DatetimeFormatting, Id } from '#/App/Data/types';
import type { PreparedClassEvent } from '#/App/Domain/ClassEvents/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface ClassEventDetailsViewData extends LoadingViewData {
  defaultDatetimeFormatting: DatetimeFormatting | null;
  refreshing: boolean;
  event: PreparedClassEvent | null;
}

export interface IClassEventDetailsScreenViewModel {
  readonly viewData: ClassEventDetailsViewData;
  readonly getClassEvent: (id: Id) => void;
  readonly refresh: (id: Id) => Promise<void>;
  readonly onDismiss: () => void;
  readonly onErrorDismiss: () => void;
}

export const IClassEventDetailsScreenViewModelType: Token<IClassEventDetailsScreenViewModel> = {
  description: 'IClassEventDetailsScreenViewModel',
};
