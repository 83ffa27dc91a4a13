import { BookConfig } from '#/Book/BookConfig';
import { BookingDismissedError } from '#/Book/BookingDismissedError';
import { IBookPayloadRepositoryType, type IBookPayloadRepository } from '#/Book/Data/types';
import {
  IBookingTransactionServiceType,
  ICoordinatorServiceType,
  type IBookingTransactionService,
  type ICoordinatorService,
} from '#/Book/Domain/types';
import { ISendDidDismissEventUseCaseType, type ISendDidDismissEventUseCase } from '#/Core/Data/Events/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import type { IRootScreenViewModel, RootScreenViewData } from './types';

@injectable({
  dependencies: [
    ICoordinatorServiceType,
    IBookingTransactionServiceType,
    IBookPayloadRepositoryType,
    ISendDidDismissEventUseCaseType,
    IAuthRepositoryType,
  ],
})
export class RootScreenViewModel extends ViewModel<RootScreenViewData> implements IRootScreenViewModel {
  constructor(
    private readonly coordinatorService: Pick<ICoordinatorService, 'init' | 'closeEmptyJob'>,
    private readonly bookings: Pick<IBookingTransactionService, 'process'>,
    private readonly payload: Pick<IBookPayloadRepository, 'getType' | 'getBookingTransactionId' | 'getJobId'>,
    private readonly sendDidDismiss: ISendDidDismissEventUseCase,
    session: Pick<IAuthRepository, 'onSessionChange'>,
  ) {
    super({ loading: true, error: '', hasEnded: false });
    session.onSessionChange(this, (hasEnded) => {
      // The editor is empty now: what the next of the staff saves there would be a second appointment for the job.
      if (hasEnded && payload.getJobId().value) this.updateViewData({ hasEnded });
    });
  }

  readonly open = (): Promise<void> =>
    whileLoading(this, async () => {
      await this.coordinatorService.init();
      if (this.payload.getType().value === 'booking_process') void this.book();
    });

  readonly dismissError = (): void => {
    this.updateViewData({ error: '' });
    this.coordinatorService.closeEmptyJob();
  };
  readonly didDismiss = (): void => this.sendDidDismiss.execute(BookConfig.moduleName);

  /** Lasts until the customer has booked or left. The booking's service opens the screen, or that would stay for ever. */
  private async book(): Promise<void> {
    try {
      await this.bookings.process(this.payload.getBookingTransactionId().value || undefined);
    } catch (error) {
      if (!(error instanceof BookingDismissedError)) {
        this.updateViewData({ error: (error as Error).message });
        return;
      }
    }
    this.updateViewData({ hasEnded: true });
  }
}
