import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ShareOption } from '#/Core/Frame/Contracts/configuration';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import type { IShareScreenViewModel } from './types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class ShareScreenViewModel extends ViewModel<{ error: string }> implements IShareScreenViewModel {
  /** The screen leaves once only: by then another caller may have opened it anew. */
  private hasAnswered = false;

  constructor(private readonly coordinator: ICoordinatorService) {
    super({ error: '' });
  }

  readonly submit = (option: ShareOption): void => {
    if (this.hasAnswered) return;
    this.hasAnswered = true;
    this.coordinator.resolveShareOption(option).catch((error: Error) => {
      this.hasAnswered = false;
      this.onError(error.message);
    });
  };

  readonly dismiss = (): void => {
    if (this.hasAnswered) return;
    this.hasAnswered = true;
    this.coordinator.dismissShare();
  };

  readonly onError = (error: string): void => this.updateViewData({ error });

  readonly dismissError = (): void => this.onError('');
}
