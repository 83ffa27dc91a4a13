import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { BookingProcessProgressBarComponent } from '../Process/BookingProcessProgressBarComponent';
import { massage } from '../Summary/examples';
import { FinishScreenComponent } from './FinishScreenComponent';
import type { FinishViewData } from './types';

const nothing = () => {};
const done = async () => {};
const booking = { ...massage, reference_number: 'LUMET-9001', state: { title: 'Your booking is confirmed.' } };

function Finish(given: Partial<FinishViewData>) {
  const [changed, change] = useState<Partial<FinishViewData>>({});
  const begin = { loading: false, error: '', rate: 0, maxRate: 5, comment: '', isSubmitedRate: false };
  return (
    <View style={styles.page}>
      <FinishScreenComponent
        route={{}}
        viewModel={{
          viewData: { ...begin, bookingTransaction: booking, ...given, ...changed },
          init: done,
          selectRate: (rate) => change({ ...changed, rate }),
          updateComment: (comment) => change({ ...changed, comment }),
          submitRate: async () => change({ ...changed, isSubmitedRate: true }),
          onDismiss: nothing,
          onDismissError: nothing,
        }}
      />
    </View>
  );
}

export const gallery: Gallery = {
  title: 'End of a booking',
  states: {
    'to be rated': () => <Finish />,
    'with stars': () => <Finish rate={3} />,
    rated: () => <Finish isSubmitedRate />,
    'not loaded': () => <Finish bookingTransaction={undefined} />,
    'on the way there': () => <BookingProcessProgressBarComponent viewModel={{ viewData: { value: 2, max: 5 } }} />,
    'just begun': () => <BookingProcessProgressBarComponent viewModel={{ viewData: { value: 0, max: 4 } }} />,
  },
};

const styles = StyleSheet.create({ page: { height: 700, borderWidth: 1, borderColor: '#8888' } });
