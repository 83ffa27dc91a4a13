import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { Announcement } from '#/Core/Presentation/Components/Kit/Announcement';
import { Ground } from '#/Core/Presentation/Components/Kit/Ground';
import { FoldView } from '#/Core/Presentation/Components/Motion/FoldView';
import { H3View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { FinishStyle } from './finishStyle';

/** What customers do with the question how the booking was. */
export interface RatingActions {
  readonly selectRate: (rate: number) => void;
  readonly updateComment: (comment: string) => void;
  readonly submitRate: () => Promise<void>;
}

interface Props {
  viewModel: Pick<RatingActions, 'updateComment' | 'submitRate'> & { viewData: { rate: number; comment: string } };
  isSent: boolean;
  /** Draws the stars; gets what they rate. */
  renderStars: (title: string) => ReactNode;
  style: FinishStyle;
  localization: LocalizationTexts;
}

/** Asks how the booking was, for a comment once there are stars, and thanks for both. */
export function RatingView({ viewModel, isSent, renderStars, style, localization }: Props) {
  const { rate, comment } = viewModel.viewData;
  const title = localization.rate_your_booking_experience || 'Rate your booking experience';
  const question =
    localization.what_should_we_do_to_improve_your_experience || 'What should we do to improve your experience?';
  const thanks = localization.thank_you_for_sharing_your_feedback || 'Thank you for sharing your feedback.';
  return (
    <Ground style={style.rate}>
      <H3View aria-level={2} textStyle={style.rateTitle}>
        {title}
      </H3View>
      <Announcement text={isSent ? thanks : ''} />
      {isSent ? (
        <ParagraphView textStyle={style.rateDescription}>{thanks}</ParagraphView>
      ) : (
        <>
          {renderStars(title)}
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
    </Ground>
  );
}
