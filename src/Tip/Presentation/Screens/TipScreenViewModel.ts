import { unlessLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IContinueUseCaseType,
  ICoordinatorServiceType,
  IGetTipStateUseCaseType,
  ISendTipUseCaseType,
  ISetTipOptionUseCaseType,
  ITryAgainUseCaseType,
  type IContinueUseCase,
  type ICoordinatorService,
  type IGetTipStateUseCase,
  type ISendTipUseCase,
  type ISetTipOptionUseCase,
  type ITryAgainUseCase,
} from '#/Tip/Domain/types';
import type { TipOption } from '#/Tip/types';
import type { ITipScreenViewModel } from '../types';
import { TipPageViewModel } from './TipPageViewModel';

@injectable({
  dependencies: [
    ICoordinatorServiceType,
    IContinueUseCaseType,
    ITryAgainUseCaseType,
    IGetTipStateUseCaseType,
    ISendTipUseCaseType,
    ISetTipOptionUseCaseType,
  ],
})
export class TipScreenViewModel extends TipPageViewModel implements ITipScreenViewModel {
  constructor(
    coordinatorService: ICoordinatorService,
    continueTip: IContinueUseCase,
    tryAgain: ITryAgainUseCase,
    getTipState: IGetTipStateUseCase,
    sendTip: ISendTipUseCase,
    private readonly setOption: ISetTipOptionUseCase,
  ) {
    super(coordinatorService, continueTip, tryAgain, getTipState);
    this.actions.set('send', () => unlessLoading(this, () => sendTip.execute(this.open)));
  }

  readonly onChange = (options: TipOption[]): void => this.setOption.execute(this.open, options);
}
