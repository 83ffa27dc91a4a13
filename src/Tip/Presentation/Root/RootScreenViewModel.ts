import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { type LoadingViewData, whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { endWith } from '#/Core/Frame/Observables/ownership';
import { ITipPayloadRepositoryType, type ITipPayloadRepository } from '#/Tip/Data/types';
import { OpenTip } from '#/Tip/Domain/OpenTip';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Tip/Domain/types';
import type { IOpeningViewModel } from '../types';

@injectable({ dependencies: [ICoordinatorServiceType, ITipPayloadRepositoryType, IAuthRepositoryType] })
export class RootScreenViewModel extends ViewModel<LoadingViewData> implements IOpeningViewModel {
  readonly open: OpenTip;

  constructor(
    private readonly coordinatorService: ICoordinatorService,
    payload: ITipPayloadRepository,
    session: IAuthRepository,
  ) {
    super({ loading: true, error: '' });
    this.open = new OpenTip(payload.getOpening(), this.isModal);
    endWith(this, () => this.open.leave());
    session.onSessionChange(this, (hasEnded) => {
      this.open.forget(hasEnded);
      // The customer may have had to sign in for the tip: it is open still.
      if (session.getSID().value) void this.load();
    });
  }

  readonly load = (): Promise<void> => whileLoading(this, () => this.coordinatorService.init(this.open));

  readonly dismissError = (): void => this.updateViewData({ error: '' });

  readonly onDismiss = (): void => this.coordinatorService.dismiss(this.open);

  protected get isModal(): boolean {
    return false;
  }
}
