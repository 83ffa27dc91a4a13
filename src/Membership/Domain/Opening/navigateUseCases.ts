import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService, type INavigateUseCase } from '../types';

@injectable({ dependencies: [ICoordinatorServiceType] })
export class NavigateToInviteUseCase implements INavigateUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  execute(): Promise<string> {
    return this.coordinatorService.navigateToInviteAndEarn();
  }
}

@injectable({ dependencies: [ICoordinatorServiceType] })
export class NavigateToMembershipUseCase implements INavigateUseCase {
  constructor(private readonly coordinatorService: ICoordinatorService) {}

  execute(): Promise<string> {
    return this.coordinatorService.navigateToMembership();
  }
}
