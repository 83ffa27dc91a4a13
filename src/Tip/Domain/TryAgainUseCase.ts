import { injectable } from '#/Core/Frame/Container/injectable';
import type { OpenTip } from './OpenTip';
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

  execute(open: OpenTip): Promise<void> {
    return open.isInitialized ? this.sendTip.execute(open) : this.coordinatorService.init(open);
  }
}
