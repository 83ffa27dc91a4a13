import { injectable } from '#/Core/Frame/Container/injectable';
import { IRequireMembershipUseCaseType, type IRequireMembershipUseCase } from '../types';
import {
  ICoordinatorType,
  IGetAccountSettingsUseCaseType,
  type ICoordinator,
  type ICoordinatorService,
  type IGetAccountSettingsUseCase,
} from './types';

@injectable({
  type: 'singleton',
  dependencies: [ICoordinatorType, IGetAccountSettingsUseCaseType, IRequireMembershipUseCaseType],
})
export class CoordinatorService implements ICoordinatorService {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly getAccountSettings: IGetAccountSettingsUseCase,
    /** Absent where the host has no membership. */
    private readonly requireMembership?: IRequireMembershipUseCase,
  ) {}

  async navigateToMembership(): Promise<string> {
    if (!this.requireMembership) throw new Error("Can't navigate to membership!");
    await this.requireMembership.execute();
    return this.coordinator.getCurrentRoute();
  }

  /** The screen opens with what the server knows now. */
  async navigateToAccountSettings(title?: string): Promise<string> {
    await this.getAccountSettings.execute(true);
    return this.coordinator.navigateToAccountSettings(title);
  }

  showDeleteAccount(): Promise<string> {
    return this.coordinator.showDeleteAccount();
  }

  hideDeleteAccount(): string {
    return this.coordinator.hideDeleteAccount();
  }

  dismiss(): string {
    return this.coordinator.dismiss();
  }
}
