/*
 * Opens the licence agreement through the coordinator, but only after the repository has delivered
 * its address.
 */
import { injectable } from '../../../Core/Frame/Container/injectable';
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '../../Data/types';
import { ICoordinatorType, type ICoordinator } from '../types';

import type { INavigateToLicenseAgreementsUseCase } from './types';

@injectable({ dependencies: [IAppConfigurationRepositoryType, ICoordinatorType] })
export class NavigateToLicenseAgreementsUseCase implements INavigateToLicenseAgreementsUseCase {
  constructor(
    private readonly repository: IAppConfigurationRepository,
    private readonly coordinator: ICoordinator,
  ) {}

  async execute(): Promise<string> {
    // The address itself is dropped; the wait matters. If it rejects, execute rejects too and no
    // navigation takes place.
    await this.repository.getLicenseAgreement();
    return this.coordinator.navigateToLicenseAgreement();
  }
}
