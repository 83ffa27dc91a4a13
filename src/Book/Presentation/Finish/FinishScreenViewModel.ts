import {
  IGetBookingTransactionUseCaseType,
  IRateBookingTransactionUseCaseType,
  type IGetBookingTransactionUseCase,
  type IRateBookingTransactionUseCase,
} from '#/Book/Domain/Booking/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Book/Domain/types';
import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { ShownBookingViewModel } from '../Positions/ShownBookingViewModel';
import type { FinishViewData, IFinishScreenViewModel } from './types';

@injectable({
  dependencies: [
    IGetBookingTransactionUseCaseType,
    ICoordinatorServiceType,
    IRateBookingTransactionUseCaseType,
    IGetUserUseCaseType,
  ],
})
export class FinishScreenViewModel extends ShownBookingViewModel<FinishViewData> implements IFinishScreenViewModel {
  constructor(
    getBookingTransaction: IGetBookingTransactionUseCase,
    private readonly coordinator: Pick<ICoordinatorService, 'finishBookingTransaction'>,
    private readonly rateBooking: IRateBookingTransactionUseCase,
    private readonly getUser?: IGetUserUseCase,
  ) {
    super(
      { rate: 0, maxRate: 5, comment: '', isSubmitedRate: false, loading: false, error: '' },
      getBookingTransaction,
    );
    void this.ask(() => this.followUser());
  }

  readonly selectRate = (rate: number): void => this.updateViewData({ rate });
  readonly updateComment = (comment: string): void => this.updateViewData({ comment });

  readonly submitRate = (): Promise<void> =>
    this.change(async (id) => {
      const { rate, comment } = this.viewData;
      await this.rateBooking.execute(id, rate, comment);
      if (isSameId(id, this.id)) this.updateViewData({ isSubmitedRate: true });
    });

  readonly onDismiss = (): void => {
    if (this.id !== undefined) void this.coordinator.finishBookingTransaction(this.id);
  };

  private async followUser(): Promise<void> {
    const user = await this.getUser?.execute();
    user?.observe(this, (value) => this.updateViewData({ user: value }));
  }
}
