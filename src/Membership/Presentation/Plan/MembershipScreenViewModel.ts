import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { endWith, type Handle } from '#/Core/Frame/Observables/ownership';
import type { MembershipDetails } from '#/Membership/Data/types';
import { chooseOption, lacksOption } from '#/Membership/Domain/planOptions';
import {
  ICoordinatorType,
  IGetMembershipDetailsUseCaseType,
  IProcessMembershipUseCaseType,
  type ICoordinator,
  type IGetMembershipDetailsUseCase,
  type IProcessMembershipUseCase,
} from '#/Membership/Domain/types';
import { MembershipRoutes } from '../MembershipRoutes';
import type { IMembershipScreenViewModel, MembershipScreenViewData } from './types';

@injectable({ dependencies: [IGetMembershipDetailsUseCaseType, IProcessMembershipUseCaseType, ICoordinatorType] })
export class MembershipScreenViewModel
  extends ViewModel<MembershipScreenViewData>
  implements IMembershipScreenViewModel
{
  private following: Handle | undefined;

  constructor(
    private readonly getMembershipDetails: IGetMembershipDetailsUseCase,
    private readonly processMembership: IProcessMembershipUseCase,
    coordinator: Pick<ICoordinator, 'onRouteChange'>,
  ) {
    super({ details: { benefits: [] }, disabledSubmit: true, loading: false, error: '' });
    void this.load();
    // Those of another region may have got lost on their way, while the customer was choosing it.
    const stop = coordinator.onRouteChange(({ route }) => {
      if (route === MembershipRoutes.Membership && !this.viewData.details.state) void this.load();
    });
    endWith(this, stop);
  }

  readonly updateChoiceItem = (option: ChoiceItem): void => {
    const { details } = this.viewData;
    if (details.choice) this.show({ ...details, choice: chooseOption(details.choice, option) });
  };

  readonly submit = (): Promise<void> => {
    const showBooking = () => this.updateViewData({ loading: false });
    return unlessLoading(this, () => this.processMembership.execute(this.viewData.details.choice, showBooking));
  };

  readonly onDismissError = (): void => this.updateViewData({ error: '' });

  private load(): Promise<void> {
    return unlessLoading(this, async () => {
      const loaded = await this.getMembershipDetails.execute();
      this.following?.unsubscribe();
      this.following = loaded.observe(this, (details) => this.show(this.keepOption(details)));
    });
  }

  private show(details: MembershipDetails): void {
    this.updateViewData({ details, disabledSubmit: lacksOption(details.choice) });
  }

  /** The details come anew with each change of the customer's record, such as before a purchase. */
  private keepOption(details: MembershipDetails): MembershipDetails {
    const { choice } = details;
    const chosen = this.viewData.details.choice?.choice_items?.find(({ value }) => value);
    const option = choice?.choice_items?.find(({ id }) => id === chosen?.id);
    if (!choice || !option) return details;
    return { ...details, choice: chooseOption(choice, { ...option, value: chosen?.value }) };
  }
}
