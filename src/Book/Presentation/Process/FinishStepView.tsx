import { View } from 'react-native';
import { RateView } from '../Finish/RateView';
import { RatingView } from '../Finish/RatingView';
import { ThanksView } from '../Finish/ThanksView';
import type { StepProps } from './StepProps';

/** The booking's end, as far as its settings want it. */
export function FinishStepView({ viewModel, style, localization }: StepProps) {
  const { booking_transaction, settings, user, rate, is_submited_rate } = viewModel.viewData;
  return (
    <View style={style.finish}>
      <ThanksView
        booking={booking_transaction}
        user={user}
        greeting={localization.hi || 'Hi'}
        hidesReference={settings.disable_thank_you_refference}
        style={style}
        localization={localization}
      />
      {!settings.disable_thank_you_rate && (
        <RatingView
          viewModel={viewModel}
          isSent={is_submited_rate}
          renderStars={(title) => <RateView aria-label={title} value={rate} onChange={viewModel.selectRate} />}
          style={style}
          localization={localization}
        />
      )}
    </View>
  );
}
