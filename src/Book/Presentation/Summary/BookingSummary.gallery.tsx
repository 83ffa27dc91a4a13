import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import type { BookingTransaction, ServiceInfo } from '#/Book/types';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { API_URL } from '#/Platform/environment';
import { BenefitsView } from './BenefitsView';
import { BookingTransactionCardView } from './BookingTransactionCardView';

const massage: BookingTransaction = {
  id: 9004,
  service: {
    id: 101,
    title: 'Deep tissue massage',
    thumbnail_image_url: `${API_URL}/files/stones-wide.jpg`,
    choices: [{ id: 1013, type: 'timeslot', value_formatted: 'Tuesday, 12 January at 10:00' }],
  },
  address_display_text: 'The Glasshouse, 2 Canal Reach, London N1',
  work_time_formatted: '60 minutes with Mia Hart',
  price: {
    price_breakdown: [
      { type: 'item', name: 'Deep tissue massage', value: '£60.00', description: '60 minutes' },
      { type: 'item', name: 'Hot stones', value: '£12.00' },
      { type: 'total', name: 'Total', value: '£72.00' },
    ],
    note: 'Until 24 hours before it begins, moving it costs nothing.',
  },
};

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

const info = (id: number, title: string, ...texts: string[]): ServiceInfo => ({
  id,
  title,
  contents: texts.map((text, index) => ({ id: index, text })),
});

export const gallery: Gallery = {
  title: 'Booking summary',
  states: {
    'while choosing': () => <Card details={details} expandDetails disabledPromoCode />,
    'at the checkout': () => <Card details={details} hasTip />,
    'with a promo code': () => <Card value={{ ...massage, voucher: 'WELCOME10' }} />,
    'slid up': () => <Card compact details={details} expandDetails hasTip />,
    'hardly anything known yet': () => (
      <Card value={{ id: 1, service: { id: 104, title: 'Open house tour' } }} disabledPromoCode />
    ),
    'good to know': () => (
      <View>
        <BenefitsView value={info(1, 'Good to know', 'Come ten minutes early: there is tea.', 'Towels are here.')} />
        <BenefitsView value={info(2, 'If something comes up', 'Until 24 hours before, moving it costs nothing.')} />
      </View>
    ),
  },
};
