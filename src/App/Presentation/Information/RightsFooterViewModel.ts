/*
 * Supplies a footer with the application's name and opens the legal pages for it. The name is
 * fetched only when the view calls `load`; until then the text is empty. Both links run through
 * `whileOpening`, which gets the host that the view passes in.
 */
import { IGetBuildInformationUseCaseType, type IGetBuildInformationUseCase } from '#/App/Domain/Information/types';
import {
  ICoordinatorServiceType,
  ICoordinatorType,
  type ICoordinator,
  type ICoordinatorService,
} from '#/App/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { OpeningHost } from '../types';
import { whileOpening } from '../whileOpening';
import type { IRightsFooterViewModel, RightsFooterViewData } from './types';

/**
 * The tokens stand in the order of the constructor's parameters; change both together.
 */
@injectable({ dependencies: [ICoordinatorServiceType, IGetBuildInformationUseCaseType, ICoordinatorType] })
export class RightsFooterViewModel extends ViewModel<RightsFooterViewData> implements IRightsFooterViewModel {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly getBuildInformation: IGetBuildInformationUseCase,
    private readonly coordinator: ICoordinator,
  ) {
    super({ text: '' });
  }

  /**
   * One row is asked for, so the first of the answer is taken. No row, or one without a
   * description, gives an empty text.
   */
  readonly load = async (): Promise<void> => {
    const [name] = await this.getBuildInformation.execute(['application_name']);
    this.updateViewData({ text: name?.description ?? '' });
  };

  readonly navigateToLicenseAgreement = (host: OpeningHost): Promise<void> =>
    whileOpening(this.coordinator, host, () => this.coordinatorService.navigateToLicenseAgreement());

  readonly navigateToPrivacyPolicy = (host: OpeningHost): Promise<void> =>
    whileOpening(this.coordinator, host, () => this.coordinatorService.navigateToPrivacyPolicy());
}
