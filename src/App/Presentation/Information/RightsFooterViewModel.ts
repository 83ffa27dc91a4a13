import { ViewModel } from '../../../Core/Frame/Binding/ViewModel';
import { injectable } from '../../../Core/Frame/Container/injectable';
import { IGetBuildInformationUseCaseType, type IGetBuildInformationUseCase } from '../../Domain/Information/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '../../Domain/types';

import type { IRightsFooterViewModel, RightsFooterViewData } from './types';

@injectable({ dependencies: [ICoordinatorServiceType, IGetBuildInformationUseCaseType] })
export class RightsFooterViewModel extends ViewModel<RightsFooterViewData> implements IRightsFooterViewModel {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly getBuildInformation: IGetBuildInformationUseCase,
  ) {
    super({ text: '' });
  }

  async load(): Promise<void> {
    const [name] = await this.getBuildInformation.execute(['application_name']);
    this.updateViewData({ text: name?.description ?? '' });
  }

  navigateToLicenseAgreement(): Promise<string> {
    return this.coordinatorService.navigateToLicenseAgreement();
  }

  navigateToPrivacyPolicy(): Promise<string> {
    return this.coordinatorService.navigateToPrivacyPolicy();
  }
}
