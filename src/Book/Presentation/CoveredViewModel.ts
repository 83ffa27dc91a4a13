import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';

/** The base of screens on which several requests can be under way at once. The last of them takes the cover away. */
export abstract class CoveredViewModel<Data extends LoadingViewData> extends ViewModel<Data> {
  private requests = 0;

  protected constructor(
    viewData: Data,
    /** In milliseconds: how long the cover stays after a request, for what follows on it. */
    private readonly coverStays: number,
  ) {
    super(viewData);
  }

  readonly onStartLoading = (): void => this.countRequest(1);
  readonly onEndLoading = (): void => void waitTimeout(this.coverStays).then(() => this.countRequest(-1));

  private countRequest(change: number): void {
    this.requests = Math.max(0, this.requests + change);
    const loading = this.requests > 0;
    if (loading !== this.viewData.loading) this.updateViewData({ loading } as Partial<Data>);
  }
}
