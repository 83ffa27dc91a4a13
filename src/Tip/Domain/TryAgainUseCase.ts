import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType,
  ISendTipUseCaseType,
  type ICoordinatorService,
  type ISendTipUseCase,
  type ITryAgainUseCase,
} from './types';

@injectable({ dependencies: [ICoordinatorServiceType, ISendTipUseCaseType] })
export class TryAgainUseCase implements ITryAgainUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly sendTip: ISendTipUseCase,
  ) {}

  execute(): Promise<void> {
    return this.coordinatorService.getIsInitialized() ? this.sendTip.execute() : this.coordinatorService.init();
  }
}
