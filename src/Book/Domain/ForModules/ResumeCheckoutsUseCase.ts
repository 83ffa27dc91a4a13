import type { IResumeCheckoutsUseCase } from '#/Book/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IBookingTransactionServiceType, type IBookingTransactionService } from '../types';

@injectable({ dependencies: [IBookingTransactionServiceType] })
export class ResumeCheckoutsUseCase implements IResumeCheckoutsUseCase {
  constructor(private readonly bookings: Pick<IBookingTransactionService, 'resumeCheckouts'>) {}

  execute(): Promise<void> {
    return this.bookings.resumeCheckouts();
  }
}
