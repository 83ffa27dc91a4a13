import { injectable } from '#/Core/Frame/Container/injectable';
import { BaseCoordinator } from '#/Core/Presentation/Navigation/BaseCoordinator';
import { closeScreen } from '#/Core/Presentation/Navigation/navigators';
import type { ICoordinator } from '../Domain/types';
import { TipRoutes } from './TipRoutes';

@injectable()
export class Coordinator extends BaseCoordinator implements ICoordinator {
  showToTip(): Promise<string> {
    // One that is still open has begun with another booking.
    this.dismissTip();
    return this.navigate(TipRoutes.TipModal);
  }

  navigateToTip(mode?: string): Promise<string> {
    return this.show(mode === 'compact' ? TipRoutes.TipCompact : TipRoutes.TipNormal);
  }

  navigateToStatus(): Promise<string> {
    return this.show(TipRoutes.TipStatus);
  }

  getIsTipModal(): boolean {
    return this.getIsShowedRoute(TipRoutes.TipModal);
  }

  getIsStatus(): boolean {
    return this.getCurrentRoute() === TipRoutes.TipStatus;
  }

  dismissTip(): void {
    closeScreen(({ name }) => name === TipRoutes.TipModal);
  }

  /** The menu knows these routes as well. */
  private show(route: string): Promise<string> {
    return this.getIsTipModal() ? this.navigateInside(TipRoutes.TipModal, route) : this.navigate(route);
  }
}
