import type { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { ICoordinator } from '../Domain/types';
import type { OpeningHost } from './types';

/** Shows with the view model's data what the parts of its screen tell. */
export const createHost = (viewModel: ViewModel<LoadingViewData>): Required<OpeningHost> => ({
  onLoadingStart: () => viewModel.updateViewData({ loading: true, error: '' }),
  onLoadingEnd: () => viewModel.updateViewData({ loading: false }),
  onError: ({ message }) => viewModel.updateViewData({ error: message }),
});

/**
 * Lets the host cover its screen until something has opened. What opens is never covered: the customer may take as long
 * as they like there, and the task with them.
 */
export async function whileOpening(
  coordinator: ICoordinator,
  host: OpeningHost,
  task: () => Promise<unknown>,
): Promise<void> {
  let isCovered = true;
  const uncover = () => {
    // What has opened may never end: customers leave a booking by the menu.
    stop();
    if (isCovered) host.onLoadingEnd?.();
    isCovered = false;
  };
  const stop = coordinator.onLeave(uncover);
  host.onLoadingStart?.();
  try {
    await task();
    uncover();
  } catch (error) {
    uncover();
    host.onError?.(error as Error);
  }
}
