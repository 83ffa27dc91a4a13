import { type ComponentProps, useState } from 'react';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { BookingTransactionCardView } from './BookingTransactionCardView';
import { massage } from './examples';
import { InfosView } from './InfosView';

const details = [
  { id: 10111, title: '60 minutes', caption: '£60.00', can_edit: true },
  { id: 10121, title: 'Mia Hart', can_edit: true },
  { id: 10141, title: 'Hot stones, warm from the first minute', caption: '£12.00', can_edit: false },
];

/** Takes any code, as the studio does with a good one. */
function Card(props: Partial<ComponentProps<typeof BookingTransactionCardView>>) {
  const [voucher, setVoucher] = useState(props.value?.voucher);
  return (
    <BookingTransactionCardView
      {...props}
      value={{ ...(props.value ?? massage), voucher }}
      onApplyPromoCode={setVoucher}
      onRemovePromoCode={() => setVoucher(null)}
    />
  );
}

export const gallery: Gallery = {
  title: 'Booking summary',
  states: {
    'while choosing': () => <Card details={details} expandDetails disabledPromoCode />,
    'with an answer that is not saved yet': () => <Card details={details} expandDetails isPriceOutdated />,
    'at the checkout': () => <Card details={details} hasTip />,
    'with a promo code': () => <Card value={{ ...massage, voucher: 'WELCOME10' }} />,
    'slid up': () => <Card compact details={details} expandDetails hasTip />,
    'hardly anything known yet': () => (
      <Card value={{ id: 1, service: { id: 104, title: 'Open house tour' } }} disabledPromoCode />
    ),
    'good to know': () => <InfosView values={massage.service?.infos} style={{}} />,
  },
};
