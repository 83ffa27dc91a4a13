import { injectable } from '#/Core/Frame/Container/injectable';
import type { ActionUseCase } from '#/Core/Frame/Contracts/instructions';
import { ICoordinatorServiceType, ICoordinatorType, type ICoordinator, type ICoordinatorService } from '../types';
import { untilSignEnds } from '../untilSignEnds';

@injectable({ dependencies: [ICoordinatorServiceType, ICoordinatorType] })
export class LoginActionUseCase implements ActionUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly coordinator: ICoordinator,
  ) {}

  async execute(): Promise<string> {
    await untilSignEnds((onEnd) => this.coordinatorService.navigateToSignIn(onEnd, onEnd));
    return this.coordinator.getCurrentRoute();
  }
}
