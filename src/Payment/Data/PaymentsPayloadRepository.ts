import { injectable } from '#/Core/Frame/Container/injectable';
import { IPayloadRepositoryType, type IPayloadRepository } from '#/Core/Frame/Contracts/payload';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { PaymentConfig } from '../PaymentConfig';
import type { PaymentMethod, PaymentPayload } from '../types';
import type { IPaymentsPayloadRepository } from './types';

const DEFAULT_TYPE = 'payment_details';

@injectable({ type: 'singleton', dependencies: [IPayloadRepositoryType, IAuthRepositoryType] })
export class PaymentsPayloadRepository implements IPaymentsPayloadRepository {
  private readonly type = new Observable(DEFAULT_TYPE);
  private readonly bookingTransactionId = new Observable('');
  private readonly paymentMethods = new Observable<PaymentMethod[]>([]);
  private readonly showCompleteButton = new Observable(false);
  private readonly returnUrl = new Observable('');

  constructor(payloads: IPayloadRepository, session: IAuthRepository) {
    payloads.getPayload(PaymentConfig.moduleName).observe(this, (payload: PaymentPayload) => {
      this.type.next(payload.type || DEFAULT_TYPE);
      this.bookingTransactionId.next(String(payload.booking_transaction_id || ''));
      this.paymentMethods.next(payload.payment_methods ?? []);
      this.showCompleteButton.next(Boolean(payload.show_complete_button));
      this.returnUrl.next(payload.return_url || '');
    });
    // They hold the saved cards of the customer whom the host has given them for.
    session.onSessionChange(this, (hasEnded) => hasEnded && this.paymentMethods.next([]));
  }

  getType(): Observable<string> {
    return this.type;
  }

  getBookingTransactionId(): Observable<string> {
    return this.bookingTransactionId;
  }

  getPaymentMethods(): Observable<PaymentMethod[]> {
    return this.paymentMethods;
  }

  getShowCompleteButton(): Observable<boolean> {
    return this.showCompleteButton;
  }

  getReturnUrl(): Observable<string> {
    return this.returnUrl;
  }
}
