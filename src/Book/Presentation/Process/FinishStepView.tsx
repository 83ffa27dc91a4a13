import { View } from 'react-native';
import { ThemeContext } from '#/Core/Frame/Theme/ThemeContext';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { useAnnouncement } from '#/Core/Presentation/Components/Kit/useAnnouncement';
import { FoldView } from '#/Core/Presentation/Components/Motion/FoldView';
import { BoldView, H1View, H3View, H5View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { RateView } from './RateView';
import type { StepProps } from './StepProps';

const light = { scheme: 'light' } as const;

/** Tells that it is booked, and asks how that was. */
export function FinishStepView({ viewModel, style, localization }: StepProps) {
  const { booking_transaction, settings, user } = viewModel.viewData;
  // Guests have given their names to the booking alone.
  const name = user?.first_name || booking_transaction?.first_name;
  const email = user?.username || booking_transaction?.email;
  const greeting = [localization.hi || 'Hi', name].filter(Boolean).join(' ');
  const thanks = localization.sufix || ", we've received your booking. We'll send you an email confirmation shortly at";
  return (
    <View style={style.finish}>
      <H1View textStyle={style.title}>{booking_transaction?.state?.title}</H1View>
      {email ? (
        <ParagraphView textStyle={style.description}>
          {`${greeting}${thanks} `}
          <BoldView textStyle={style.bold}>{email}</BoldView>
        </ParagraphView>
      ) : null}
      {!settings.disable_thank_you_refference && (
        <ParagraphView textStyle={style.description}>
          {`${localization.booking_reference_number || 'Booking reference number'}: `}
          <H5View role="none" textStyle={style.bold}>
            {booking_transaction?.reference_number}
          </H5View>
        </ParagraphView>
      )}
      {!settings.disable_thank_you_rate && (
        // The box is bright in the dark look too.
        <ThemeContext.Provider value={light}>
          <RatingView viewModel={viewModel} style={style} localization={localization} />
        </ThemeContext.Provider>
      )}
    </View>
  );
}

function RatingView({ viewModel, style, localization }: StepProps) {
  const { rate, comment, is_submited_rate } = viewModel.viewData;
  const title = localization.rate_your_booking_experience || 'Rate your booking experience';
  const question =
    localization.what_should_we_do_to_improve_your_experience || 'What should we do to improve your experience?';
  const feedbackThanks = localization.thank_you_for_sharing_your_feedback || 'Thank you for sharing your feedback.';
  useAnnouncement(is_submited_rate && feedbackThanks);
  return (
    <View style={style.rate}>
      <H3View aria-level={2} textStyle={style.rateTitle}>
        {title}
      </H3View>
      <View role="status">
        {is_submited_rate ? <ParagraphView textStyle={style.rateThanks}>{feedbackThanks}</ParagraphView> : null}
      </View>
      {!is_submited_rate && (
        <>
          <RateView aria-label={title} value={rate} onChange={viewModel.selectRate} />
          <FoldView isOpen={rate > 0}>
            <ParagraphView textStyle={style.rateLabel}>{question}</ParagraphView>
            <InputView
              aria-label={question}
              value={comment}
              containerStyle={style.rateComment}
              onChangeText={viewModel.updateComment}
            />
            <View style={style.rateActions}>
              <PrimaryButtonView text={localization.submit || 'Submit'} onPress={() => void viewModel.submitRate()} />
            </View>
          </FoldView>
        </>
      )}
    </View>
  );
}
