import { injectable } from '#/Core/Frame/Container/injectable';
import { BaseCoordinator } from '#/Core/Presentation/Navigation/BaseCoordinator';
import { closeScreen } from '#/Core/Presentation/Navigation/navigators';
import type { OpenTip } from '../Domain/OpenTip';
import type { ICoordinator } from '../Domain/types';
import { TipRoutes } from './TipRoutes';

@injectable()
export class Coordinator extends BaseCoordinator implements ICoordinator {
  showToTip(): Promise<string> {
    // One that is still open has begun with another booking.
    this.dismissTip();
    return this.navigate(TipRoutes.TipModal);
  }

  navigateToTip(open: OpenTip): Promise<string> {
    return this.show(open, open.opening.mode === 'compact' ? TipRoutes.TipCompact : TipRoutes.TipNormal);
  }

  navigateToStatus(open: OpenTip): Promise<string> {
    return this.show(open, TipRoutes.TipStatus);
  }

  dismissTip(): void {
    closeScreen(({ name }) => name === TipRoutes.TipModal);
  }

  /** One that a host has placed meanwhile knows the same routes. */
  private show({ isModal }: OpenTip, route: string): Promise<string> {
    return isModal ? this.navigateInside(TipRoutes.TipModal, route) : this.navigate(route);
  }
}
