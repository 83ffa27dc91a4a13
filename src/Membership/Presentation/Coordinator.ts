import { injectable } from '#/Core/Frame/Container/injectable';
import { mountedContainers, outermostContainer } from '#/Core/Frame/Navigation/navigationContainer';
import { BaseCoordinator } from '#/Core/Presentation/Navigation/BaseCoordinator';
import { closeScreen } from '#/Core/Presentation/Navigation/navigators';
import type { Slide } from '../Data/types';
import type { ICoordinator } from '../Domain/types';
import { MembershipRoutes } from './MembershipRoutes';

/** The booking's screen, in which the plan is bought. */
const BOOKING_ROUTE = 'booking-process';

/** Where the customer sees the offer: in the application, where a host has placed it, or in both. */
const findOffers = () =>
  mountedContainers().filter((container) => container.getCurrentRoute()?.name === MembershipRoutes.MembershipModal);

@injectable()
export class Coordinator extends BaseCoordinator implements ICoordinator {
  showMembership(reset?: boolean): Promise<string> {
    return this.navigate(MembershipRoutes.MembershipModal, undefined, reset);
  }

  hideMembership(): string {
    findOffers()
      .find((container) => container.canGoBack())
      ?.goBack();
    return this.getCurrentRoute();
  }

  getIsShowedMembership(): boolean {
    return this.getIsShowedRoute(MembershipRoutes.MembershipModal);
  }

  isOfferPlaced(isAwaited: boolean): boolean {
    const own = isAwaited ? outermostContainer() : undefined;
    return findOffers().some((container) => container !== own && !container.canGoBack());
  }

  getIsShowedCredits(): boolean {
    return this.getIsShowedRoute(MembershipRoutes.Credits);
  }

  navigateToMembership(reset?: boolean): Promise<string> {
    return this.navigate(MembershipRoutes.Membership, undefined, reset);
  }

  navigateToInviteAndEarn(): Promise<string> {
    return this.navigate(MembershipRoutes.Invite);
  }

  navigateToCredits(): Promise<string> {
    // One that is still open below shows what it has loaded then, or nothing after a failure.
    closeScreen(({ name }) => name === MembershipRoutes.Credits);
    return this.navigate(MembershipRoutes.Credits);
  }

  showSlideshow(slides: Slide[]): Promise<string> {
    return this.navigate(MembershipRoutes.Slideshow, slides);
  }

  hideSlideshow(): string {
    closeScreen(({ name }) => name === MembershipRoutes.Slideshow);
    return this.getCurrentRoute();
  }

  navigateToCancelMembership(): Promise<string> {
    return this.navigate(MembershipRoutes.CancelMembership);
  }

  hideCancelMembership(): void {
    closeScreen(({ name }) => name === MembershipRoutes.CancelMembership);
  }

  closeBooking(): void {
    closeScreen(({ name }) => name === BOOKING_ROUTE);
  }

  async leaveBooking(screens: object): Promise<void> {
    if (this.getCurrentRoute() === BOOKING_ROUTE) await this.resetState(screens);
    // It is still there when the customer has gone elsewhere, and beside the application, where a host has placed the module.
    this.closeBooking();
  }
}
