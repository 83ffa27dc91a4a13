import type { ICoordinatorService as ICoreCoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';

/** Loads what an open screen has asked for: the customer sees that it is on its way, and reads what went wrong. */
export async function loadVisibly<T>(core: ICoreCoordinatorService, load: () => Promise<T>): Promise<T> {
  // View models ask while their screen is being drawn, when no other view may change.
  await Promise.resolve();
  core.showLoading().catch(reportError);
  try {
    return await load().finally(() => core.hideLoading());
  } catch (error) {
    const { message: description } = error as Error;
    // A session that has ended says nothing.
    if (description) core.showError({ description }).catch(reportError);
    throw error;
  }
}
