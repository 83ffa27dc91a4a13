import {
  IAuthEventsRepositoryType,
  ISignRepositoryType,
  SocialProviderType,
  type IAuthEventsRepository,
  type ISignRepository,
  type SID,
  type SignInRequest,
} from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IPushNotificationsRepositoryType,
  type IPushNotificationsRepository,
} from '#/Core/Frame/Contracts/pushNotifications';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { ICoordinatorServiceType, type ICoordinatorService, type ILoginUseCase } from '../types';

@injectable({
  dependencies: [
    ISignRepositoryType,
    IAuthEventsRepositoryType,
    ICoordinatorServiceType,
    IPushNotificationsRepositoryType,
  ],
})
export class LoginUseCase implements ILoginUseCase {
  constructor(
    private readonly sign: ISignRepository,
    private readonly events: IAuthEventsRepository,
    private readonly coordinatorService: ICoordinatorService,
    private readonly pushNotifications: IPushNotificationsRepository,
  ) {}

  async execute(request: SignInRequest): Promise<SID> {
    const sid = await this.sign.signIn(request);
    // A sign-in with a provider may be the customer's first one, and no form has asked them about notifications.
    if (request.social) await this.allowPushNotifications();
    const campaign = { referral_code: request.referrer_code };
    void this.events.sendLoginAnalyticEvent({ method: this.getMethod(request), campaign });
    await this.coordinatorService.navigateToFinish();
    return sid;
  }

  private async allowPushNotifications(): Promise<void> {
    try {
      if (await this.pushNotifications.getHasPermissions()) await this.sign.enablePushNotifications();
    } catch (error) {
      console.warn('The business does not know that it may send notifications', error);
    }
  }

  private getMethod({ social }: SignInRequest): SocialProviderType {
    if (!social) return SocialProviderType.Email;
    const providers = this.sign.getSocialProviders().value;
    const provider = providers.find(({ id }) => isSameId(id, social.social_provider_id));
    return provider?.type ?? SocialProviderType.Email;
  }
}
