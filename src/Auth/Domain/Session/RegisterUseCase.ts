import {
  IAuthEventsRepositoryType,
  ISignRepositoryType,
  SocialProviderType,
  type IAuthEventsRepository,
  type ISignRepository,
  type SID,
  type SignUpRequest,
} from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IPushNotificationsRepositoryType,
  type IPushNotificationsRepository,
} from '#/Core/Frame/Contracts/pushNotifications';
import { ICoordinatorServiceType, type ICoordinatorService, type IRegisterUseCase } from '../types';

@injectable({
  dependencies: [
    ISignRepositoryType,
    IAuthEventsRepositoryType,
    ICoordinatorServiceType,
    IPushNotificationsRepositoryType,
  ],
})
export class RegisterUseCase implements IRegisterUseCase {
  constructor(
    private readonly sign: ISignRepository,
    private readonly events: IAuthEventsRepository,
    private readonly coordinatorService: ICoordinatorService,
    private readonly pushNotifications: IPushNotificationsRepository,
  ) {}

  async execute(request: SignUpRequest): Promise<SID> {
    request.preferences ??= {};
    request.preferences.allow_mk_push_notification ??= await this.pushNotifications
      .getHasPermissions()
      .catch(() => false);
    const sid = await this.sign.signUp(request);
    const campaign = { referral_code: request.referrer_code };
    void this.events.sendRegisterAnalyticEvent({ method: SocialProviderType.Email, campaign });
    await this.coordinatorService.navigateToFinish();
    return sid;
  }
}
