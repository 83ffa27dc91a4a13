import type { IResumeCheckoutsUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IBookingTransactionServiceType, type IBookingTransactionService } from '../types';

@injectable({ dependencies: [IBookingTransactionServiceType] })
export class ResumeCheckoutsUseCase implements IResumeCheckoutsUseCase {
  constructor(private readonly bookings: IBookingTransactionService) {}

  execute(): Promise<void> {
    return this.bookings.checkouts.resume();
  }
}
