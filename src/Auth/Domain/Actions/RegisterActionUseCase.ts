import type { IRegisterActionUseCase } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, ICoordinatorType, type ICoordinator, type ICoordinatorService } from '../types';
import { untilSignEnds } from '../untilSignEnds';

@injectable({ dependencies: [ICoordinatorServiceType, ICoordinatorType] })
export class RegisterActionUseCase implements IRegisterActionUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly coordinator: ICoordinator,
  ) {}

  async execute(): Promise<string> {
    await untilSignEnds((onEnd) => this.coordinatorService.navigateToSignUp(onEnd, onEnd));
    return this.coordinator.getCurrentRoute();
  }
}
