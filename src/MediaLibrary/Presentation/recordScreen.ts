import type { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { LoadState } from '../Domain/types';

export interface RecordViewData extends LoadingViewData {
  /** The customer has pulled the page down. */
  refreshing: boolean;
}

/** Shows a record with what goes on while it loads. */
export function followRecord<T>(
  viewModel: ViewModel<RecordViewData>,
  state: Observable<LoadState<T>>,
  show: (data: T | null) => void,
): void {
  let isWaiting = false;
  let failure: Error | undefined;
  state.observe(viewModel, ({ loading, data, error }) => {
    show(data ?? null);
    const wasWaiting = isWaiting;
    // Nothing covers a record that can be seen already, unless the customer has pressed something.
    isWaiting = loading && !data;
    if (isWaiting !== wasWaiting) viewModel.updateViewData({ loading: isWaiting });
    // The state keeps its failure when the record changes: one that has been read must not come back with that.
    if (error !== failure) viewModel.updateViewData({ error: error?.message ?? '' });
    failure = error;
  });
}

export async function refreshRecord<T>(
  viewModel: ViewModel<RecordViewData>,
  load: () => Observable<LoadState<T>>,
): Promise<void> {
  viewModel.updateViewData({ refreshing: true });
  await load().when(({ loading }) => !loading);
  viewModel.updateViewData({ refreshing: false });
}
