import { injectable } from '#/Core/Frame/Container/injectable';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import { IPayloadRepositoryType, type IPayloadRepository } from '#/Core/Frame/Contracts/payload';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { TipConfig } from '../TipConfig';
import type { Id, TipChoiceItem, TipOpening } from '../types';
import type { ITipPayloadRepository } from './types';

const { moduleName } = TipConfig;

@injectable({
  type: 'singleton',
  dependencies: [IPayloadRepositoryType, IDebugRepositoryType, IAuthRepositoryType],
})
export class TipPayloadRepository implements ITipPayloadRepository {
  private readonly bookingID = new Observable<Id>();
  private readonly mode = new Observable('normal');
  private readonly tipOptions = new Observable<TipChoiceItem>();
  private readonly integrated = new Observable(true);
  private readonly transactionId = new Observable<Id>();
  private readonly position = new Observable<string>();
  private readonly showSuccessPage = new Observable(true);

  constructor(
    private readonly payloads: IPayloadRepository,
    debug: IDebugRepository,
    session: IAuthRepository,
  ) {
    payloads.getPayload(moduleName).observe(this, (payload: TipOpening) => {
      this.bookingID.next(payload.booking_id);
      this.mode.next(payload.mode || 'normal');
      this.tipOptions.next(payload.choice);
      this.integrated.next(Boolean(payload.integrated));
      this.transactionId.next(payload.booking_transaction_id);
      this.position.next(payload.position);
      this.showSuccessPage.next(!('show_success_page' in payload));
      debug.send({ type: 'tip_payload', data: { ...payload } });
    });
    session.onSessionChange(this, (hasEnded) => hasEnded && this.forgetTip());
  }

  getBookingID(): Observable<Id | undefined> {
    return this.bookingID;
  }

  getMode(): Observable<string> {
    return this.mode;
  }

  getTip(): Observable<TipChoiceItem | undefined> {
    return this.tipOptions;
  }

  getIntegrated(): Observable<boolean> {
    return this.integrated;
  }

  getTransactionId(): Observable<Id | undefined> {
    return this.transactionId;
  }

  getPosition(): Observable<string | undefined> {
    return this.position;
  }

  getShowSuccessPage(): Observable<boolean> {
    return this.showSuccessPage;
  }

  updatePayload(opening: TipOpening): void {
    this.payloads.updatePayload(moduleName, { ...opening });
  }

  /** It is the customer's own. The server finds by itself whether a booking is. */
  private forgetTip(): void {
    const { choice, ...opening }: TipOpening = this.payloads.getPayload(moduleName).value;
    if (choice) this.updatePayload(opening);
  }
}
