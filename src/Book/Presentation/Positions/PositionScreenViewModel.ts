import {
  IGetBookingTransactionUseCaseType,
  ISaveBookingTransactionUseCaseType,
  type IGetBookingTransactionUseCase,
  type ISaveBookingTransactionUseCase,
} from '#/Book/Domain/Booking/types';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Book/Domain/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ShownBookingViewModel } from './ShownBookingViewModel';
import type { IPositionScreenViewModel, PositionViewData } from './types';

@injectable({
  dependencies: [IGetBookingTransactionUseCaseType, ISaveBookingTransactionUseCaseType, ICoordinatorServiceType],
})
export class PositionScreenViewModel
  extends ShownBookingViewModel<PositionViewData>
  implements IPositionScreenViewModel
{
  constructor(
    getBookingTransaction: IGetBookingTransactionUseCase,
    private readonly saveBookingTransaction: ISaveBookingTransactionUseCase,
    private readonly coordinator: Pick<ICoordinatorService, 'dismiss'>,
  ) {
    super({ loading: false, error: '' }, getBookingTransaction);
  }

  readonly onSubmit = (): Promise<void> => this.change((id) => this.saveBookingTransaction.execute({ id }));
  readonly onDismiss = (): void => void this.coordinator.dismiss();
}
