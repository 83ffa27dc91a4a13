import { ICoordinatorServiceType, type ICoordinatorService } from '#/Account/Domain/types';
import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Account/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IAccountManagementViewModel } from './types';

@injectable({ dependencies: [ICoordinatorServiceType, IGetUserUseCaseType] })
export class AccountManagementViewModel
  extends ViewModel<{ isDeleted: boolean }>
  implements IAccountManagementViewModel
{
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    getUser: IGetUserUseCase,
  ) {
    super({ isDeleted: false });
    getUser.execute().then(
      (user) =>
        user.observe(this, (current) => this.updateViewData({ isDeleted: !!current?.delete_account_requested })),
      // The data source has reported the failure already.
      () => undefined,
    );
  }

  readonly toggleAccountDeletion = (): Promise<string> => this.coordinatorService.showDeleteAccount();
}
