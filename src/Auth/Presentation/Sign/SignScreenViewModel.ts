import { SignTabs } from '#/Auth/AuthConfig';
import {
  ICoordinatorServiceType,
  IGetIsRequireDismissUseCaseType,
  type ICoordinatorService,
  type IGetIsRequireDismissUseCase,
} from '#/Auth/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ISignScreenViewModel, SignRouteParams, SignScreenViewData, SignTab } from './types';

@injectable({ dependencies: [ICoordinatorServiceType, IGetIsRequireDismissUseCaseType] })
export class SignScreenViewModel extends ViewModel<SignScreenViewData> implements ISignScreenViewModel {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    getIsRequired: IGetIsRequireDismissUseCase,
  ) {
    super({ tab: SignTabs.Welcome, hasDismiss: false, busyTabs: [], loading: false, error: '', code: '' });
    getIsRequired.execute().observe(this, (isRequired) => this.updateViewData({ hasDismiss: !isRequired }));
  }

  get hasWayBack(): boolean {
    return this.coordinatorService.hasWayBack;
  }

  get isBusy(): boolean {
    const { loading, busyTabs, tab } = this.viewData;
    return loading || busyTabs.includes(tab);
  }

  readonly onRouteParams = (params?: SignRouteParams): void => {
    if (params) this.updateViewData({ tab: params.screen || SignTabs.Welcome, code: params.referral_code || '' });
  };

  readonly onTabChange = (tab: SignTab): void => this.updateViewData({ tab });

  readonly onStartLoading = (tab: SignTab): void => this.updateViewData({ busyTabs: [...this.viewData.busyTabs, tab] });

  readonly onEndLoading = (tab: SignTab): void => {
    const { busyTabs } = this.viewData;
    if (busyTabs.includes(tab)) this.updateViewData({ busyTabs: busyTabs.filter((busy) => busy !== tab) });
  };

  readonly onDismissAuth = async (isBack = false): Promise<void> => {
    const canLeave = this.viewData.hasDismiss || (isBack && this.hasWayBack);
    // A sign-in under way runs the caller's other handler.
    if (canLeave && !this.isBusy) await whileLoading(this, () => this.coordinatorService.dismissAuth(isBack));
  };

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });
}
