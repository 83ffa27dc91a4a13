import type { IGetBookingTransactionUseCase } from '#/Book/Domain/Booking/types';
import type { Id } from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import { CoveredViewModel } from '../CoveredViewModel';
import type { PositionViewData } from './types';

/** The base of the screens that show one booking as the server has it, whatever the customer does with it elsewhere. */
export abstract class ShownBookingViewModel<Data extends PositionViewData> extends CoveredViewModel<Data> {
  protected id?: Id;
  private following?: Handle;

  protected constructor(
    /** With it each booking begins. */
    private readonly beginning: Data,
    private readonly getBookingTransaction: IGetBookingTransactionUseCase,
    coverStays = 0,
  ) {
    super(beginning, coverStays);
  }

  readonly init = async (id: Id): Promise<void> => {
    if (this.id !== undefined && !isSameId(id, this.id)) {
      const { loading } = this.viewData;
      this.updateViewData({ ...this.beginning, bookingTransaction: undefined, loading });
    }
    this.id = id;
    await this.ask(async () => {
      const booking = await this.getBookingTransaction.execute(id);
      if (id !== this.id) return;
      this.following?.unsubscribe();
      this.following = booking.observe(this, (bookingTransaction) => {
        // The record is that of the booking under way, which may become another one.
        if (!bookingTransaction || isSameId(bookingTransaction.id, id)) this.show({ bookingTransaction });
      });
    });
  };

  readonly onError = ({ message }: Error): void => this.show({ error: message });
  readonly onDismissError = (): void => this.show({ error: '' });

  /** Covers the screen meanwhile, and shows a failure before it answers with it. */
  protected async ask(task: () => Promise<unknown>): Promise<Error | undefined> {
    this.onStartLoading();
    try {
      await task();
      return undefined;
    } catch (error) {
      this.onError(error as Error);
      return error as Error;
    } finally {
      this.onEndLoading();
    }
  }

  protected async change(task: (id: Id) => Promise<unknown>): Promise<void> {
    const { id } = this;
    if (id === undefined) this.onError(new Error('Transaction is not loaded!'));
    else await this.ask(() => task(id));
  }

  private show(patch: Partial<PositionViewData>): void {
    this.updateViewData(patch as Partial<Data>);
  }
}
