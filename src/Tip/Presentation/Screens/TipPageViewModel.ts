import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading } from '#/Core/Frame/Binding/whileLoading';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import type { OpenTip } from '#/Tip/Domain/OpenTip';
import type {
  IContinueUseCase,
  ICoordinatorService,
  IGetTipStateUseCase,
  ITryAgainUseCase,
  TipState,
} from '#/Tip/Domain/types';
import type { ITipPageViewModel, TipPageViewData } from '../types';

/** What the pages of a tip have in common. */
export abstract class TipPageViewModel extends ViewModel<TipPageViewData> implements ITipPageViewModel {
  protected open!: OpenTip;
  /** What the buttons do, by their `action`. A page leaves out the buttons that it has nothing for. */
  protected readonly actions = new Map<string, () => unknown>([
    ['tryAgain', () => unlessLoading(this, () => this.tryAgain.execute(this.open))],
    ['continue', () => this.continueTip.execute(this.open)],
  ]);

  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly continueTip: IContinueUseCase,
    private readonly tryAgain: ITryAgainUseCase,
    private readonly getTipState: IGetTipStateUseCase,
  ) {
    super({ loading: false, error: '', interactions: [] });
  }

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  readonly onDismiss = (): void => this.coordinatorService.dismiss(this.open);

  readonly follow = (open: OpenTip): void => {
    this.open = open;
    this.getTipState.execute(open).observe(this, (state) => this.show(state));
  };

  private show(state: TipState | undefined): void {
    const interactions = (state?.interactions ?? []).flatMap((button): Interaction[] => {
      const onPress = this.actions.get(button.action!);
      return onPress ? [{ ...button, onPress }] : [];
    });
    this.updateViewData({ error: '', tipOptions: state?.tip, interactions });
  }
}
