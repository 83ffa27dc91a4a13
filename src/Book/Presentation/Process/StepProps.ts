import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import type { ProcessStyle } from './processStyle';
import type { IBookingProcessScreenViewModel } from './types';

/** What each part of the booking's screen is drawn with. */
export interface StepProps {
  viewModel: IBookingProcessScreenViewModel;
  style: ProcessStyle;
  localization: LocalizationTexts;
}
