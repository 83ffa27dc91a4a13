import { getTotal } from '#/Book/Data/Booking/getTotal';
import { FinishBookingTransactionUseCase } from '#/Book/Domain/Booking/FinishBookingTransactionUseCase';
import { ApplyPromoCodeUseCase, RemovePromoCodeUseCase } from '#/Book/Domain/Booking/promoCodeUseCases';
import { GetBookingTransactionUseCase, SaveBookingTransactionUseCase } from '#/Book/Domain/Booking/transactionUseCases';
import { OnSummaryScreenViewModel } from '#/Book/Presentation/Positions/OnSummaryScreenViewModel';
import { PositionScreenViewModel } from '#/Book/Presentation/Positions/PositionScreenViewModel';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { order, read } from '../../testClient';
import { createDevice, press, type Device } from './createDevice';
import { openStudio } from './openStudio';

const app = openStudio();
let device: Device;
beforeEach(async () => void (device = await createDevice(app, { email: 'anna@lumet.test' })));

const readSaves = async (path: string) =>
  (await read(app, `requests?method=POST&path=booking_transactions/${path}`)).map(({ data }: any) => data);

/** The screen of a summary, with its payment methods open. */
async function openSummary() {
  const { bookings, coordinatorService, payments, service } = device;
  const screen = new OnSummaryScreenViewModel(
    new GetBookingTransactionUseCase(bookings),
    coordinatorService,
    new ApplyPromoCodeUseCase(bookings, payments.reloadPayment),
    new RemovePromoCodeUseCase(bookings, payments.reloadPayment),
    new FinishBookingTransactionUseCase(
      service,
      bookings,
      coordinatorService,
      payments.completePayment,
      payments.reloadPayment,
    ),
  );
  await screen.init(9003);
  await payments.open().init('9003');
  return screen;
}

const openPosition = () => {
  const { bookings, coordinatorService } = device;
  const get = new GetBookingTransactionUseCase(bookings);
  return new PositionScreenViewModel(get, new SaveBookingTransactionUseCase(bookings), coordinatorService);
};

test('an order is completed once, also when the customer presses again after its end', async () => {
  const screen = await openSummary();
  screen.updatePrivacyPolicyAgree();
  await order(app, 'rule', { path: 'booking_transactions/*/checkout', error: { code: 400, message: 'No room' } });
  await expect(screen.onSubmit()).rejects.toThrow('No room');
  expect(screen.viewData.error).toBe('No room');

  await Promise.all([screen.onSubmit(), screen.onSubmit()]);
  expect(device.seen.popUp).toMatchObject({ description: 'Your booking is confirmed.' });
  press(device.seen.popUp);
  await screen.onSubmit();
  expect(await readSaves('9003/checkout')).toHaveLength(2);
  expect(screen.viewData.bookingTransaction?.reference_number).toBe('LUMET-9003');
});

test('another time for a booking that is made reaches the studio', async () => {
  const first = await openSummary();
  first.updatePrivacyPolicyAgree();
  await first.onSubmit();
  await device.bookings.rescheduleBookingTransaction(9003);
  const again = await openSummary();
  again.updatePrivacyPolicyAgree();
  await again.onSubmit();
  expect(await readSaves('9003/checkout')).toHaveLength(2);
});

test('nothing is paid without the consent, and a code changes the price', async () => {
  const screen = await openSummary();
  await expect(screen.onSubmit()).rejects.toThrow('Privacy policy is required!');
  expect(screen.viewData).toMatchObject({ privacyPolicyAgreeError: true, error: '' });
  expect(await readSaves('9003/checkout')).toEqual([]);

  await screen.onApplyPromoCode('EXPIRED');
  expect(screen.viewData.error).toMatch('expired');
  await screen.onApplyPromoCode('WELCOME10');
  expect(getTotal(screen.viewData.bookingTransaction)?.value).toBe('£43.20');
  await screen.onRemovePromoCode();
  expect(getTotal(screen.viewData.bookingTransaction)?.value).toBe('£48.00');
});

test('a position sends its booking back as it is, tells what fails, and shows no other booking', async () => {
  const screen = openPosition();
  await screen.onSubmit();
  expect([screen.viewData.error, await readSaves('*')]).toEqual(['Transaction is not loaded!', []]);
  screen.onDismissError();

  await screen.init(9004);
  await screen.onSubmit();
  expect(await readSaves('9004')).toEqual([{}]);
  await order(app, 'rule', { path: 'booking_transactions/9004', method: 'POST', drop: 'before' });
  await screen.onSubmit();
  expect(screen.viewData.error).toMatch('Something went wrong');

  await device.bookings.getBookingTransaction(9003);
  await waitTimeout(0);
  expect(screen.viewData).toMatchObject({ loading: false, bookingTransaction: { id: 9004 } });
});
