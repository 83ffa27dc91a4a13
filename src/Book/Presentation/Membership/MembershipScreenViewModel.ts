import {
  ICoordinatorServiceType,
  IGetMembershipDetailsUseCaseType,
  type ICoordinatorService,
  type IGetMembershipDetailsUseCase,
} from '#/Book/Domain/types';
import type { Id } from '#/Book/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import type { IMembershipScreenViewModel, MembershipViewData } from './types';

@injectable({ dependencies: [ICoordinatorServiceType, IGetMembershipDetailsUseCaseType] })
export class MembershipScreenViewModel extends ViewModel<MembershipViewData> implements IMembershipScreenViewModel {
  private offered?: Id;
  private following?: Handle;

  constructor(
    private readonly coordinator: Pick<ICoordinatorService, 'dismissMembership' | 'answerMembership'>,
    private readonly getMembershipDetails: IGetMembershipDetailsUseCase,
  ) {
    super({ loading: false, error: '', value: null });
  }

  /** The phone's way back closes the screen without an answer, for which the booking waits. */
  onDestroy(): void {
    if (this.offered !== undefined) this.coordinator.answerMembership(this.offered, false);
  }

  readonly getDetails = (transactionId: Id): void => {
    this.offered = transactionId;
    this.following?.unsubscribe();
    this.following = this.getMembershipDetails
      .execute(transactionId)
      .observe(this, ({ loading, data: value, error }) =>
        this.updateViewData({ loading, value, error: error?.message ?? '' }),
      );
  };

  readonly submit = (transactionId: Id): void => this.coordinator.dismissMembership(transactionId, true);
  readonly dismiss = (transactionId: Id): void => this.coordinator.dismissMembership(transactionId, false);
  readonly onDismissError = (): void => this.updateViewData({ error: '' });
}
