/*
 * Opens the privacy policy through the coordinator once the repository has delivered its address.
 */
import { injectable } from '../../../Core/Frame/Container/injectable';
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '../../Data/types';
import { ICoordinatorType, type ICoordinator } from '../types';

import type { INavigateToPrivacyPolicyUseCase } from './types';

@injectable({ dependencies: [IAppConfigurationRepositoryType, ICoordinatorType] })
export class NavigateToPrivacyPolicyUseCase implements INavigateToPrivacyPolicyUseCase {
  constructor(
    private readonly repository: IAppConfigurationRepository,
    private readonly coordinator: ICoordinator,
  ) {}

  async execute(): Promise<string> {
    // Serves as a gate: the result is not used, but a rejection ends execute here, before the
    // coordinator is asked to navigate.
    await this.repository.getPrivacyPolicy();
    return this.coordinator.navigateToPrivacyPolicy();
  }
}
