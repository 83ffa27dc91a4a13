/*
 * Holds the state of a legal page's screen: its address, whether it is loading, and what went
 * wrong. Loading starts with construction, and the two exported classes differ only in the use
 * case injected as the page's source. Every error ends the same way: dismissing it closes the
 * screen.
 */
import {
  IGetLicenseAgreementUseCaseType,
  IGetPrivacyPolicyUseCaseType,
  type IGetLegalPageUseCase,
} from '#/App/Domain/Information/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/App/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ILegalPageScreenViewModel, LegalPageViewData } from './types';

class LegalPageScreenViewModel extends ViewModel<LegalPageViewData> implements ILegalPageScreenViewModel {
  constructor(
    private readonly getPage: IGetLegalPageUseCase,
    private readonly coordinatorService: ICoordinatorService,
  ) {
    // Loading is true from the start, so the first draw already shows it.
    super({ loading: true, error: '', url: '' });
    // Must come after `super`, because `load` reads the injected use case and writes to the view
    // data.
    void this.load();
  }

  private load(): Promise<void> {
    return whileLoading(this, async () => this.updateViewData({ url: await this.getPage.execute() }));
  }

  readonly onPageError = (message: string): void => this.updateViewData({ error: message });

  readonly onErrorDismiss = (): void => {
    // The error is cleared before the screen is dismissed, so no message is left standing while it
    // closes.
    this.updateViewData({ error: '' });
    this.coordinatorService.dismiss();
  };
}

@injectable({ dependencies: [IGetLicenseAgreementUseCaseType, ICoordinatorServiceType] })
export class LicenseAgreementScreenViewModel extends LegalPageScreenViewModel {}

@injectable({ dependencies: [IGetPrivacyPolicyUseCaseType, ICoordinatorServiceType] })
export class PrivacyPolicyScreenViewModel extends LegalPageScreenViewModel {}
