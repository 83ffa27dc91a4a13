import { injectable } from '#/Core/Frame/Container/injectable';
import type { ActionUseCase } from '#/Core/Frame/Contracts/instructions';
import {
  ICoordinatorServiceType,
  ICoordinatorType,
  IGetIsSignedInUseCaseType,
  type ICoordinator,
  type ICoordinatorService,
  type IGetIsSignedInUseCase,
} from '../types';
import { untilSignEnds } from '../untilSignEnds';

@injectable({ dependencies: [ICoordinatorServiceType, ICoordinatorType, IGetIsSignedInUseCaseType] })
export class LoginActionUseCase implements ActionUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly coordinator: ICoordinator,
    private readonly getIsSignedIn: IGetIsSignedInUseCase,
  ) {}

  async execute(): Promise<string> {
    if (!(await this.getIsSignedIn.execute())) {
      await untilSignEnds((onEnd) => this.coordinatorService.navigateToSignIn(onEnd, onEnd));
    }
    return this.coordinator.getCurrentRoute();
  }
}
