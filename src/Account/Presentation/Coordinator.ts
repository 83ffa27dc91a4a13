import { injectable } from '#/Core/Frame/Container/injectable';
import { BaseCoordinator } from '#/Core/Presentation/Navigation/BaseCoordinator';
import type { ICoordinator } from '../Domain/types';
import { AccountRoutes } from './AccountRoutes';
import { lateScreens } from './lateScreens';

@injectable()
export class Coordinator extends BaseCoordinator implements ICoordinator {
  navigateToAccountSettings(title?: string): Promise<string> {
    return this.navigate(AccountRoutes.AccountSettings, { title });
  }

  showDeleteAccount(): Promise<string> {
    return this.navigate(AccountRoutes.DeleteAccount);
  }

  hideDeleteAccount(): string {
    return this.dismiss();
  }

  loadScreens(): Promise<void> {
    return lateScreens.load();
  }
}
