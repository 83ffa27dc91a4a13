/*
 * Leads the customer to the account's screens and answers with the route that results. Opening the
 * settings first loads the data and the screens, while the membership is left to its own use case.
 * The remaining calls go straight to the coordinator.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import { whileHere } from '#/Core/Frame/Navigation/whileHere';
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
    // The method is async, so callers get this as a rejection and not as a throw.
    if (!this.requireMembership) throw new Error("Can't navigate to membership!");
    await this.requireMembership.execute();
    return this.coordinator.getCurrentRoute();
  }

  /** The screen opens with what the server knows now, unless the customer has gone elsewhere meanwhile. */
  async navigateToAccountSettings(title?: string, isLoaded = false): Promise<string> {
    // Both start together, and if either fails the whole call rejects and the settings stay
    // closed. `isLoaded` is turned round: false, the default, makes the use case run with true.
    const loading = Promise.all([this.getAccountSettings.execute(!isLoaded), this.coordinator.loadScreens()]);
    // Gives nothing when the customer leaves first. The route where they are now is then the
    // answer, and no navigation happens.
    const loaded = await whileHere(this.coordinator, loading);
    return loaded ? this.coordinator.navigateToAccountSettings(title) : this.coordinator.getCurrentRoute();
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
