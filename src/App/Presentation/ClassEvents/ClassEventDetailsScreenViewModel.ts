import type { Id } from '#/App/Data/types';
import {
  IGetClassEventUseCaseType,
  type ClassEventState,
  type IGetClassEventUseCase,
  type PreparedClassEvent,
  type PressClassEvent,
} from '#/App/Domain/ClassEvents/types';
import {
  ICoordinatorServiceType,
  IGetDefaultDatetimeFormattingUseCaseType,
  type ICoordinatorService,
  type IGetDefaultDatetimeFormattingUseCase,
} from '#/App/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { runOnBackground } from '#/Core/Frame/Helpers/runOnBackground';
import { endWith } from '#/Core/Frame/Observables/ownership';
import type { ClassEventDetailsViewData, IClassEventDetailsScreenViewModel } from './types';

@injectable({
  dependencies: [
    IGetClassEventUseCaseType,
    ICoordinatorServiceType,
    IGetDefaultDatetimeFormattingUseCaseType,
    ICoreCoordinatorServiceType,
  ],
})
export class ClassEventDetailsScreenViewModel
  extends ViewModel<ClassEventDetailsViewData>
  implements IClassEventDetailsScreenViewModel
{
  private isOpen = true;

  constructor(
    private readonly classEvent: IGetClassEventUseCase,
    private readonly coordinatorService: ICoordinatorService,
    getDefaultDatetimeFormatting: IGetDefaultDatetimeFormattingUseCase,
    private readonly coreCoordinatorService: ICoreCoordinatorService,
  ) {
    super({ defaultDatetimeFormatting: null, loading: false, error: '', refreshing: false, event: null });
    getDefaultDatetimeFormatting
      .execute()
      .observe(this, (defaultDatetimeFormatting) => this.updateViewData({ defaultDatetimeFormatting }));
    classEvent.state.observe(this, (state) => this.show(state));
    endWith(this, () => (this.isOpen = false));
  }

  getClassEvent(id: Id): void {
    this.classEvent.execute(id);
  }

  async refresh(id: Id): Promise<void> {
    this.updateViewData({ refreshing: true });
    await this.classEvent.execute(id, true).when(({ loading }) => !loading);
    this.updateViewData({ refreshing: false });
  }

  onDismiss(): void {
    this.coordinatorService.dismiss();
  }

  onErrorDismiss(): void {
    this.updateViewData({ error: '' });
  }

  private show({ loading, data, error }: ClassEventState): void {
    this.updateViewData({
      // Nothing covers a class that can be read already.
      loading: loading && !data,
      event: data && this.withWaiting(data),
      error: error?.message ?? '',
    });
  }

  private withWaiting(event: PreparedClassEvent): PreparedClassEvent {
    const interactions = event.interactions.map((interaction) => ({
      ...interaction,
      onPress: () => this.press(interaction.onPress),
    }));
    return { ...event, interactions };
  }

  private async press(onPress: PressClassEvent): Promise<void> {
    const cover = (loading: boolean) => () => this.updateViewData({ loading });
    try {
      await runOnBackground(() => onPress(cover(true), cover(false)));
    } catch (error) {
      const { message } = error as Error;
      this.updateViewData({ loading: false, error: message });
      // The customer may have left meanwhile, and counts on having a place.
      if (!this.isOpen) await this.coreCoordinatorService.showError({ description: message });
    }
  }
}
