import type { BoundProps } from '#/Core/Frame/Binding/types';
import { ProgressBarView } from '#/Core/Presentation/Components/Progress/ProgressBarView';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { IBookingProcessProgressBarViewModelType, type IBookingProcessProgressBarViewModel } from './types';

interface Props extends BoundProps {
  viewModel: IBookingProcessProgressBarViewModel;
}

/** How far the customer has come in the booking under way. It is never empty: with the first question they have begun. */
export const BookingProcessProgressBarComponent = bookView(
  BookConfiguration.ComponentNames.bookingProcessProgressBar,
  undefined,
  { viewModel: IBookingProcessProgressBarViewModelType },
)(({ viewModel: { viewData }, localization }: Props) => (
  <ProgressBarView
    aria-label={localization.progress || 'Progress of the booking'}
    barColor="rgba(0, 0, 0, 0)"
    startValue={0}
    endValue={viewData.max}
    value={viewData.value || 1}
  />
));
