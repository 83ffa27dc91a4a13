import {
  IAccountRepositoryType,
  ICanShowPaymentMethodsUseCaseType,
  type IAccountRepository,
  type ICanShowPaymentMethodsUseCase,
} from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { AccountSettings, IGetAccountSettingsUseCase } from '../types';

@injectable({ dependencies: [IAccountRepositoryType, ICanShowPaymentMethodsUseCaseType] })
export class GetAccountSettingsUseCase implements IGetAccountSettingsUseCase {
  constructor(
    private readonly repository: IAccountRepository,
    /** Absent where the application has no payments. */
    private readonly canShowPaymentMethods?: ICanShowPaymentMethodsUseCase,
  ) {}

  async execute(force?: boolean): Promise<AccountSettings> {
    const [user, hasPaymentMethods] = await Promise.all([
      this.repository.getUser(force),
      this.canShowPaymentMethods?.execute(),
    ]);
    const isGuest = user.value?.isAnonymous === true;
    return { user, canShowPaymentMethods: !isGuest && Boolean(hasPaymentMethods), showUserDetails: !isGuest };
  }
}
