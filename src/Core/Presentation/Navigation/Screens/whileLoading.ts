import type { ViewModel } from '#/Core/Frame/Binding/ViewModel';

export interface LoadingViewData {
  loading: boolean;
  /** What went wrong; empty when nothing did. */
  error: string;
}

/** Lets the screen show that the task is under way, then what went wrong with it. */
export async function whileLoading(viewModel: ViewModel<LoadingViewData>, task: () => Promise<unknown>): Promise<void> {
  viewModel.updateViewData({ loading: true, error: '' });
  try {
    await task();
    viewModel.updateViewData({ loading: false });
  } catch (error) {
    viewModel.updateViewData({ loading: false, error: (error as Error).message });
  }
}

/** The same for what a press begins: a second press meanwhile does nothing, and neither saves nor pays twice. */
export async function unlessLoading(
  viewModel: ViewModel<LoadingViewData>,
  task: () => Promise<unknown>,
): Promise<void> {
  if (!viewModel.viewData.loading) await whileLoading(viewModel, task);
}
