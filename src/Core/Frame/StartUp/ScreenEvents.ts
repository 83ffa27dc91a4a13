import type { IAnalyticsRepository } from '../Contracts/analytics';
import type { CurrentRouteParams, ICoordinator } from '../Contracts/navigation';
import { endWith, type Handle } from '../Observables/ownership';

/** In milliseconds: time for the screen to report itself, with its own title. */
const DELAY = 100;

/** Reports each change of path as one screen view, unless the screen has done so. */
export class ScreenEvents {
  private routes: Handle | undefined;
  private path = '';

  constructor(
    private readonly analytics: IAnalyticsRepository,
    private readonly coordinator: ICoordinator,
  ) {}

  follow(): void {
    this.routes?.unsubscribe();
    this.routes = endWith(
      this,
      this.coordinator.onRouteChange((current) => this.report(current)),
    );
  }

  private report({ route, params, path }: CurrentRouteParams): void {
    // The state changes for other reasons too, such as a menu that gets another page.
    if (!path || path === this.path) return;
    this.path = path;
    this.analytics.setViewPath(path);
    const timer = setTimeout(() => {
      waiting.unsubscribe();
      const last = this.analytics.getLastSendedScreenEvent()?.path;
      // The customer may have gone on, and the next screen may have reported itself: this view would come after it.
      if (last === path || last === this.path) return;
      this.analytics.sendScreenEvent({ route, data: params, path }).catch((error: unknown) => {
        console.warn(`${route} is missing in the analytics`, error);
      });
    }, DELAY);
    const waiting = endWith(this, () => clearTimeout(timer));
  }
}
