import { GetBookingTransactionUseCase, RateBookingTransactionUseCase } from '#/Book/Domain/Booking/transactionUseCases';
import { FinishScreenViewModel } from '#/Book/Presentation/Finish/FinishScreenViewModel';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { order, read } from '../../testClient';
import { createDevice } from './createDevice';
import { openStudio } from './openStudio';

const app = openStudio();

test('a booking is rated once the studio has heard it, and what is said of it is not said of the next', async () => {
  const { bookings, coordinatorService } = await createDevice(app, { email: 'anna@lumet.test' });
  const getUser = { execute: async () => new Observable({ first_name: 'Anna' }) };
  const screen = new FinishScreenViewModel(
    new GetBookingTransactionUseCase(bookings),
    coordinatorService,
    new RateBookingTransactionUseCase(bookings, getUser),
    getUser,
  );
  await screen.init(9001);
  expect(screen.viewData).toMatchObject({
    user: { first_name: 'Anna' },
    bookingTransaction: { reference_number: 'LUMET-9001' },
  });
  screen.selectRate(4);
  screen.updateComment('More tea');
  await order(app, 'rule', { path: 'application_feedback', error: { code: 400, message: 'Not today.' } });
  await screen.submitRate();
  expect(screen.viewData).toMatchObject({ error: 'Not today.', isSubmitedRate: false, rate: 4, comment: 'More tea' });
  await screen.submitRate();
  await screen.init('9001');
  expect(screen.viewData.isSubmitedRate).toBe(true);
  const sent = await read(app, 'requests?method=POST&path=application_feedback');
  expect(sent.at(-1).data.text).toContain('More tea');

  await screen.init(9002);
  expect(screen.viewData).toMatchObject({
    isSubmitedRate: false,
    rate: 0,
    comment: '',
    bookingTransaction: { id: 9002 },
  });
});
