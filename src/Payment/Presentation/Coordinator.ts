import { injectable } from '#/Core/Frame/Container/injectable';
import { BaseCoordinator } from '#/Core/Presentation/Navigation/BaseCoordinator';
import { getDefaultReturnUrl } from '../Domain/returnUrl';
import type { ICoordinator, PaymentLinkParams } from '../Domain/types';
import { lateScreens } from './lateScreens';
import { PaymentsRoutes } from './PaymentsRoutes';
import { readPaymentLink } from './readPaymentLink';

@injectable()
export class Coordinator extends BaseCoordinator implements ICoordinator {
  getIsSafari(): boolean {
    return false;
  }

  getIsIframe(): boolean {
    return false;
  }

  // Each becomes the first screen: the empty one below it would be all that the way back leads to.

  navigateToPaymentDetails(): Promise<string> {
    return this.navigate(PaymentsRoutes.PaymentDetails, undefined, true);
  }

  navigateToPaymentForm(): Promise<string> {
    return this.navigate(PaymentsRoutes.PaymentForm, undefined, true);
  }

  getReturnUrl(returnUrl: string): string {
    return returnUrl || getDefaultReturnUrl();
  }

  getPaymentParams(link: string): PaymentLinkParams {
    return readPaymentLink(link);
  }

  loadScreens(): Promise<void> {
    return lateScreens.load();
  }
}
