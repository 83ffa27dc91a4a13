import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IAddTipUseCaseType,
  IContinueUseCaseType,
  ICoordinatorServiceType,
  IGetTipStateUseCaseType,
  ITryAgainUseCaseType,
  type IAddTipUseCase,
  type IContinueUseCase,
  type ICoordinatorService,
  type IGetTipStateUseCase,
  type ITryAgainUseCase,
} from '#/Tip/Domain/types';
import type { IStatusScreenViewModel } from '../types';
import { TipPageViewModel } from './TipPageViewModel';

@injectable({
  dependencies: [
    ICoordinatorServiceType,
    IContinueUseCaseType,
    ITryAgainUseCaseType,
    IGetTipStateUseCaseType,
    IAddTipUseCaseType,
  ],
})
export class StatusScreenViewModel extends TipPageViewModel implements IStatusScreenViewModel {
  constructor(
    coordinatorService: ICoordinatorService,
    continueTip: IContinueUseCase,
    tryAgain: ITryAgainUseCase,
    getTipState: IGetTipStateUseCase,
    private readonly addAnother: IAddTipUseCase,
  ) {
    super(coordinatorService, continueTip, tryAgain, getTipState);
  }

  readonly addTip = (): Promise<string> => this.addAnother.execute(this.open);
}
