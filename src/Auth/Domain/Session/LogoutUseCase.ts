import {
  IAuthConfigurationRepositoryType,
  IAuthEventsRepositoryType,
  ISignRepositoryType,
  type IAuthConfigurationRepository,
  type IAuthEventsRepository,
  type ISignRepository,
  type SID,
} from '#/Auth/Data/types';
import type { ILogoutUseCase } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType,
  ICoordinatorType,
  IEndSessionUseCaseType,
  type ICoordinator,
  type ICoordinatorService,
  type IEndSessionUseCase,
} from '../types';
import { untilSignEnds } from '../untilSignEnds';

@injectable({
  dependencies: [
    ISignRepositoryType,
    IEndSessionUseCaseType,
    IAuthConfigurationRepositoryType,
    ICoordinatorServiceType,
    ICoordinatorType,
    IAuthEventsRepositoryType,
  ],
})
export class LogoutUseCase implements ILogoutUseCase {
  constructor(
    private readonly sign: ISignRepository,
    private readonly endSession: IEndSessionUseCase,
    private readonly configuration: IAuthConfigurationRepository,
    private readonly coordinatorService: ICoordinatorService,
    private readonly coordinator: ICoordinator,
    private readonly events: IAuthEventsRepository,
  ) {}

  execute(): Promise<SID> {
    return this.configuration.getApplicationRequireLogin().value ? this.changeCustomer() : this.goOnAsGuest();
  }

  private async goOnAsGuest(): Promise<SID> {
    const sid = await this.sign.logout();
    void this.events.sendAnonymousLoginAnalyticEvent();
    return sid;
  }

  /** The next customer finds the screens of the one before. */
  private async changeCustomer(): Promise<SID> {
    const sid = this.endSession.execute();
    const screens = this.coordinator.getRootState();
    await untilSignEnds(
      (onEnd) => this.coordinatorService.navigateToSignIn(onEnd, onEnd),
      () => this.coordinator.resetState(screens),
    );
    return sid;
  }
}
