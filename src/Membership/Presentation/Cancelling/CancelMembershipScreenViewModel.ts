import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import {
  ICancelMembershipUseCaseType,
  IGetCancelMembershipChoiceItemsUseCaseType,
  type ICancelMembershipUseCase,
  type IGetCancelMembershipChoiceItemsUseCase,
} from '#/Membership/Domain/types';
import type { CancelMembershipScreenViewData, ICancelMembershipScreenViewModel } from './types';

@injectable({ dependencies: [ICancelMembershipUseCaseType, IGetCancelMembershipChoiceItemsUseCaseType] })
export class CancelMembershipScreenViewModel
  extends ViewModel<CancelMembershipScreenViewData>
  implements ICancelMembershipScreenViewModel
{
  constructor(
    private readonly cancelMembership: ICancelMembershipUseCase,
    getReasons: IGetCancelMembershipChoiceItemsUseCase,
  ) {
    super({ choiceItems: [], loading: true, error: '' });
    void whileLoading(this, async () => {
      const reasons = await getReasons.execute();
      reasons.observe(this, (choiceItems) => this.updateViewData({ choiceItems }));
    });
  }

  readonly updateChoiceItems = (reason: ChoiceItem): void => {
    const { choiceItems } = this.viewData;
    this.updateViewData({
      choiceItems: choiceItems.map((item) => (item.id === reason.id ? reason : { ...item, value: 0 })),
    });
  };

  readonly submit = (): void =>
    this.updateViewData({
      popUp: {
        interactions: [
          { type: 'secondary', action: 'confirm', onPress: () => this.confirm() },
          { type: 'primary', action: 'cancel', onPress: () => this.updateViewData({ popUp: undefined }) },
        ],
      },
    });

  async confirm(): Promise<void> {
    this.updateViewData({ popUp: undefined });
    await whileLoading(this, () => this.cancelMembership.execute(this.viewData.choiceItems));
  }

  readonly onDismissError = (): void => this.updateViewData({ error: '' });
}
