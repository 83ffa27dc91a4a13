import type { Id } from '#/App/Data/types';
import {
  IGetClassEventUseCaseType,
  IPressClassEventUseCaseType,
  type ClassEventInteraction,
  type IGetClassEventUseCase,
  type IPressClassEventUseCase,
  type PreparedClassEvent,
} from '#/App/Domain/ClassEvents/types';
import {
  IGetDefaultDatetimeFormattingUseCaseType,
  type IGetDefaultDatetimeFormattingUseCase,
} from '#/App/Domain/Templates/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/App/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { endWith } from '#/Core/Frame/Observables/ownership';
import { runOnBackground } from '#/Core/Frame/Timing/runOnBackground';
import type { ClassEventDetailsViewData, IClassEventDetailsScreenViewModel } from './types';

@injectable({
  dependencies: [
    IGetClassEventUseCaseType,
    ICoordinatorServiceType,
    IGetDefaultDatetimeFormattingUseCaseType,
    ICoreCoordinatorServiceType,
    IPressClassEventUseCaseType,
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
    private readonly pressClassEvent: IPressClassEventUseCase,
  ) {
    super({ defaultDatetimeFormatting: null, loading: false, error: '', refreshing: false, event: null });
    getDefaultDatetimeFormatting
      .execute()
      .observe(this, (defaultDatetimeFormatting) => this.updateViewData({ defaultDatetimeFormatting }));
    classEvent.state.observe(this, ({ data, error }) =>
      this.updateViewData({
        loading: this.isCovered(),
        event: data && this.withErrors(data),
        error: error?.message ?? '',
      }),
    );
    pressClassEvent.underWay.observe(this, () => this.updateViewData({ loading: this.isCovered() }));
    endWith(this, () => (this.isOpen = false));
  }

  readonly getClassEvent = (id: Id): void => {
    this.classEvent.execute(id);
  };

  readonly refresh = async (id: Id): Promise<void> => {
    this.updateViewData({ refreshing: true });
    await this.classEvent.execute(id, true).when(({ loading }) => !loading);
    this.updateViewData({ refreshing: false });
  };

  readonly onDismiss = (): void => {
    this.coordinatorService.dismiss();
  };

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  /** A class that can be read is covered only while its button is at work, whatever loads meanwhile. */
  private isCovered(): boolean {
    const { loading, data } = this.classEvent.state.value;
    return data ? this.pressClassEvent.underWay.value.some((id) => isSameId(id, data.id)) : loading;
  }

  private withErrors(event: PreparedClassEvent): PreparedClassEvent {
    const interactions = event.interactions.map((interaction) => ({
      ...interaction,
      onPress: () => this.press(interaction.onPress),
    }));
    return { ...event, interactions };
  }

  private async press(onPress: ClassEventInteraction['onPress']): Promise<void> {
    try {
      await runOnBackground(onPress);
    } catch (error) {
      const { message } = error as Error;
      this.updateViewData({ error: message });
      // The customer may have left meanwhile, and counts on having a place.
      if (!this.isOpen) await this.coreCoordinatorService.showError({ description: message });
    }
  }
}
