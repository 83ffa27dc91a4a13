import { createTestSession } from '#/Core/Data/Session/testSession';
import type { IPayloadRepository } from '#/Core/Frame/Contracts/payload';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { PaymentPayload } from '../types';
import { PaymentsPayloadRepository } from './PaymentsPayloadRepository';

test('what the host leaves out or takes back has its default, and the next customer no cards of the one before', () => {
  const payload = new Observable<PaymentPayload>({});
  const session = createTestSession('');
  const payloads = { getPayload: () => payload } as unknown as IPayloadRepository;
  const repository = new PaymentsPayloadRepository(payloads, session);
  const read = () => [
    repository.getType().value,
    repository.getBookingTransactionId().value,
    repository.getPaymentMethods().value,
    repository.getShowCompleteButton().value,
    repository.getReturnUrl().value,
  ];
  const defaults = ['payment_details', '', [], false, ''];
  expect(read()).toEqual(defaults);
  const payment_methods = [{ id: 'card', title: 'Card', requires_paymethod: true }];
  payload.next({
    type: 'payment_form',
    booking_transaction_id: '7',
    payment_methods,
    show_complete_button: 1,
    return_url: 'https://host.test',
  });
  // The device may have remembered her session only now.
  session.setSID('anna');
  expect(read()).toEqual(['payment_form', '7', payment_methods, true, 'https://host.test']);
  session.setSID('ben');
  expect(read()).toEqual(['payment_form', '7', [], true, 'https://host.test']);
  payload.next({ type: '', show_complete_button: 0 });
  expect(read()).toEqual(defaults);
});
