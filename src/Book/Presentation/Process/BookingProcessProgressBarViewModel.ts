import {
  IBookingTransactionServiceType,
  type BookingProcessProgress,
  type IBookingTransactionService,
} from '#/Book/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IBookingProcessProgressBarViewModel } from './types';

@injectable({ dependencies: [IBookingTransactionServiceType] })
export class BookingProcessProgressBarViewModel
  extends ViewModel<BookingProcessProgress>
  implements IBookingProcessProgressBarViewModel
{
  constructor(bookings: Pick<IBookingTransactionService, 'getBookingProcessProgress'>) {
    super({ value: 0, max: 0 });
    bookings.getBookingProcessProgress(this).observe(this, (progress) => this.updateViewData(progress));
  }
}
