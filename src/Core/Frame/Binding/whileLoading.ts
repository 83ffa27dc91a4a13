import { endWith } from '../Observables/ownership';
import type { ViewModel } from './ViewModel';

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

/** As `whileLoading`, for what a press begins: a second press meanwhile does nothing, and neither saves nor pays twice. */
export async function unlessLoading(
  viewModel: ViewModel<LoadingViewData>,
  task: () => Promise<unknown>,
): Promise<void> {
  if (!viewModel.viewData.loading) await whileLoading(viewModel, task);
}

/**
 * For tasks that are mostly over at once, where a sign of loading would only flicker: it comes after `patience`
 * milliseconds. What goes wrong is the caller's to tell.
 */
export async function onceLoadingLasts<T>(
  viewModel: ViewModel<Pick<LoadingViewData, 'loading'>>,
  patience: number,
  task: () => Promise<T>,
): Promise<T> {
  const timer = setTimeout(() => viewModel.updateViewData({ loading: true }), patience);
  const waiting = endWith(viewModel, () => clearTimeout(timer));
  try {
    return await task();
  } finally {
    waiting.unsubscribe();
    viewModel.updateViewData({ loading: false });
  }
}
