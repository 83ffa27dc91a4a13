import {
  ICoordinatorServiceType,
  IDeleteUserUseCaseType,
  IGetDeleteChoiceItemsType,
  IUpdateDeleteChoiceItemsType,
  type ICoordinatorService,
  type IDeleteUserUseCase,
  type IGetDeleteChoiceItems,
  type IUpdateDeleteChoiceItems,
} from '#/Account/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { DeleteAccountViewData, IDeleteAccountViewModel } from './types';

@injectable({
  dependencies: [
    IGetDeleteChoiceItemsType,
    IUpdateDeleteChoiceItemsType,
    IDeleteUserUseCaseType,
    ICoordinatorServiceType,
  ],
})
export class DeleteAccountViewModel extends ViewModel<DeleteAccountViewData> implements IDeleteAccountViewModel {
  constructor(
    getChoiceItems: IGetDeleteChoiceItems,
    private readonly updateChoiceItems: IUpdateDeleteChoiceItems,
    private readonly deleteUser: IDeleteUserUseCase,
    private readonly coordinatorService: ICoordinatorService,
  ) {
    super({ choiceItems: [], password: '', loading: false, error: '' });
    void getChoiceItems.execute().then((reasons) => {
      reasons.observe(this, (choiceItems) => this.updateViewData({ choiceItems }));
    });
  }

  readonly updateChoiceItem = (reason: ChoiceItem): void => {
    void this.updateChoiceItems.execute(reason);
  };

  readonly updatePassword = (password: string): void => this.updateViewData({ password });

  /** What is wrong with the request, the server says. */
  readonly onRequestAccountDeletion = (): Promise<void> =>
    unlessLoading(this, async () => {
      const { title, message } = await this.deleteUser.execute({ password: this.viewData.password });
      this.updateViewData({ popUp: { title, description: message, onDismiss: () => this.close() } });
    });

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  private close(): void {
    this.updateViewData({ popUp: undefined });
    this.coordinatorService.hideDeleteAccount();
  }
}
