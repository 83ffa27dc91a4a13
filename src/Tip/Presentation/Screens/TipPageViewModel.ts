import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading } from '#/Core/Frame/Binding/whileLoading';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import type {
  IContinueUseCase,
  ICoordinatorService,
  IGetTipStateUseCase,
  ITryAgainUseCase,
  TipState,
} from '#/Tip/Domain/types';
import type { TipPageViewData } from '../types';

/** What the pages of a tip have in common: they follow the one tip that is open. */
export abstract class TipPageViewModel extends ViewModel<TipPageViewData> {
  /** What the buttons do, by their `action`. A page leaves out the buttons that it has nothing for. */
  protected readonly actions = new Map<string, () => unknown>([
    ['tryAgain', () => unlessLoading(this, () => this.tryAgain.execute())],
    ['continue', () => this.continueTip.execute()],
  ]);

  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly continueTip: IContinueUseCase,
    private readonly tryAgain: ITryAgainUseCase,
  ) {
    super({ loading: false, error: '', interactions: [] });
  }

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  readonly onDismiss = (): void => this.coordinatorService.dismiss();

  protected follow(getTipState: IGetTipStateUseCase): void {
    getTipState.execute().observe(this, (state) => this.show(state));
  }

  private show(state: TipState | undefined): void {
    const interactions = (state?.interactions ?? []).flatMap((button): Interaction[] => {
      const onPress = this.actions.get(button.action!);
      return onPress ? [{ ...button, onPress }] : [];
    });
    this.updateViewData({ error: '', tipOptions: state?.tip, interactions });
  }
}
