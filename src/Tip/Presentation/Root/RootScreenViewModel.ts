import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Tip/Domain/types';
import { OpeningViewModel } from './OpeningViewModel';

@injectable({ dependencies: [ICoordinatorServiceType, IAuthRepositoryType] })
export class RootScreenViewModel extends OpeningViewModel {
  constructor(coordinatorService: ICoordinatorService, session: IAuthRepository) {
    super(coordinatorService);
    // The customer may have had to sign in for the tip: it is open still, and what it showed belongs to no session.
    session.onSessionChange(this, () => session.getSID().value && void this.load());
  }
}
