import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading, whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { MembershipDetails } from '#/Membership/Data/types';
import { chooseOption, lacksOption } from '#/Membership/Domain/planOptions';
import {
  IGetMembershipDetailsUseCaseType,
  IProcessMembershipUseCaseType,
  type IGetMembershipDetailsUseCase,
  type IProcessMembershipUseCase,
} from '#/Membership/Domain/types';
import type { IMembershipScreenViewModel, MembershipScreenViewData } from './types';

@injectable({ dependencies: [IGetMembershipDetailsUseCaseType, IProcessMembershipUseCaseType] })
export class MembershipScreenViewModel
  extends ViewModel<MembershipScreenViewData>
  implements IMembershipScreenViewModel
{
  constructor(
    getMembershipDetails: IGetMembershipDetailsUseCase,
    private readonly processMembership: IProcessMembershipUseCase,
  ) {
    super({ details: { benefits: [] }, disabledSubmit: true, loading: true, error: '' });
    void whileLoading(this, async () => {
      const loaded = await getMembershipDetails.execute();
      loaded.observe(this, (details) => this.show(this.keepOption(details)));
    });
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
