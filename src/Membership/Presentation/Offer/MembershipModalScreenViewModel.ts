import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading, whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { MembershipPlan } from '#/Membership/Data/types';
import { chooseOption, lacksOption } from '#/Membership/Domain/planOptions';
import {
  ICoordinatorServiceType,
  IGetMembershipChoiceUseCaseType,
  ISubscribeMembershipUseCaseType,
  type ICoordinatorService,
  type IGetMembershipChoiceUseCase,
  type ISubscribeMembershipUseCase,
} from '#/Membership/Domain/types';
import type { IMembershipModalScreenViewModel, MembershipModalScreenViewData } from './types';

@injectable({
  dependencies: [ICoordinatorServiceType, IGetMembershipChoiceUseCaseType, ISubscribeMembershipUseCaseType],
})
export class MembershipModalScreenViewModel
  extends ViewModel<MembershipModalScreenViewData>
  implements IMembershipModalScreenViewModel
{
  constructor(
    private readonly coordinatorService: Pick<ICoordinatorService, 'hideMembership' | 'finishMembership'>,
    private readonly getMembershipChoice: IGetMembershipChoiceUseCase,
    private readonly subscribeMembership: ISubscribeMembershipUseCase,
  ) {
    super({ choice: null, disabledSubmit: true, loading: false, error: '' });
    void this.load();
  }

  readonly updateChoiceItem = (option: ChoiceItem): void => {
    const { choice } = this.viewData;
    if (choice) this.show(chooseOption(choice, option));
  };

  readonly subscribe = (): Promise<void> => {
    const showBooking = () => this.updateViewData({ loading: false });
    return unlessLoading(this, () => this.subscribeMembership.execute(this.viewData.choice, showBooking));
  };

  readonly close = (): Promise<void> => {
    this.coordinatorService.hideMembership();
    return whileLoading(this, () => this.coordinatorService.finishMembership());
  };

  readonly dismissError = (): void => this.updateViewData({ error: '' });

  private async load(): Promise<void> {
    try {
      const plan = await this.getMembershipChoice.execute();
      plan.observe(this, (choice) => this.show(choice));
    } catch (error) {
      this.updateViewData({ error: (error as Error).message });
    }
  }

  private show(choice: MembershipPlan | null): void {
    this.updateViewData({ choice, disabledSubmit: lacksOption(choice) });
  }
}
