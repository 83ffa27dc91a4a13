import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BookConfig } from '#/Book/BookConfig';
import type { BookingTransaction } from '#/Book/types';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import { BookingTransactionCardView } from './BookingTransactionCardView';
import { massage } from './examples';

setTestProvider(BookConfig);

const booking: BookingTransaction = { id: 1, service: { id: 101, title: 'Deep tissue massage' } };
const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('a promo code stays typed when it is refused, and comes back when the customer has taken it out', async () => {
  const onApplyPromoCode = jest.fn();
  const draw = (voucher: string | null) => (
    <BookingTransactionCardView
      value={{ ...booking, voucher }}
      onApplyPromoCode={onApplyPromoCode}
      onRemovePromoCode={() => rerender(draw(null))}
    />
  );
  const { rerender } = render(draw(null));
  await pass();
  press('Add promo code');
  await pass();
  expect(screen.getByRole('button', { name: 'Apply' })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Promo code'), 'EXPIRED');
  press('Apply');
  expect(onApplyPromoCode).toHaveBeenCalledWith('EXPIRED');
  await pass();
  expect(screen.getByLabelText('Promo code')).toHaveProp('value', 'EXPIRED');

  rerender(draw('WELCOME10'));
  await pass();
  expect(screen.queryByLabelText('Promo code')).toBeNull();
  expect(screen.getByText('WELCOME10')).toBeOnTheScreen();
  press('Remove');
  await pass();
  expect(screen.getByLabelText('Promo code')).toHaveProp('value', 'EXPIRED');
});

test('a price that other answers had is not told', () => {
  render(<BookingTransactionCardView value={massage} isPriceOutdated />);
  expect(screen.getByText('Total')).toBeOnTheScreen();
  expect(screen.queryByText(/£/)).toBeNull();
});

test('the details follow the host again after the customer has opened or closed them', async () => {
  const onEdit = jest.fn();
  const details = [{ id: 7, title: '60 minutes', can_edit: true }];
  const draw = (expandDetails: boolean) => (
    <BookingTransactionCardView value={booking} details={details} expandDetails={expandDetails} onEdit={onEdit} />
  );
  const { rerender } = render(draw(true));
  await pass();
  press('Edit: 60 minutes');
  expect(onEdit).toHaveBeenCalledWith(7);
  press('Service Details');
  await pass();
  expect(screen.queryByRole('button', { name: 'Edit: 60 minutes' })).toBeNull();
  rerender(draw(false));
  rerender(draw(true));
  await pass();
  press('Edit: 60 minutes');
});
