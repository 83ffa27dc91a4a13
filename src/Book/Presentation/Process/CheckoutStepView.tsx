import { View } from 'react-native';
import { UnderlineButtonView } from '#/Core/Presentation/Components/Buttons/UnderlineButtonView';
import { ChoiceItemView } from '#/Core/Presentation/Components/Choices/ChoiceItemView';
import { FadeView } from '#/Core/Presentation/Components/Motion/FadeView';
import { H2View, ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PaymentMethodsComponent } from '../slots';
import type { StepProps } from './StepProps';
import { getTotal } from './summary';

/** How the booking is paid, what the customer agrees with, and what it costs. */
export function CheckoutStepView({ viewModel, style, localization }: StepProps) {
  const { booking_transaction, privacy_policy_agree, privacy_policy_agree_error } = viewModel.viewData;
  const total = getTotal(booking_transaction);
  // Phones don't draw the blank at an end.
  const sentence = (localization.i_have_read_and_agree_with || 'I have read and agree with ').trim();
  const privacyPolicy = localization.privacy_policy || 'Privacy Policy';
  const and = localization.and || 'and';
  const terms = localization.terms_and_conditions || 'Terms and Conditions.';
  return (
    <>
      {booking_transaction && (
        <PaymentMethodsComponent
          transactionId={booking_transaction.id}
          onStartLoading={viewModel.onStartLoading}
          onEndLoading={viewModel.onEndLoading}
          onError={viewModel.onError}
        />
      )}
      <View style={style.details}>
        <ChoiceItemView
          value={{ id: 'privacyPolicy', type: 'checkbox', title: '', value: privacy_policy_agree ? 1 : 0 }}
          aria-label={[sentence, privacyPolicy, and, terms].join(' ')}
          onChange={viewModel.updatePrivacyPolicyAgree}
        >
          <View style={style.consent}>
            <ParagraphView textStyle={style.choice_item_text}>{sentence}</ParagraphView>
            <UnderlineButtonView text={privacyPolicy} onPress={() => void viewModel.navigateToPrivacyPolicy()} />
            <ParagraphView textStyle={style.choice_item_text}>{and}</ParagraphView>
            <UnderlineButtonView text={terms} onPress={() => void viewModel.navigateToLicenseAgreements()} />
          </View>
        </ChoiceItemView>
        <FadeView visible={privacy_policy_agree_error} duration={200}>
          <SmallView textStyle={style.error}>{localization.field_is_required || 'Field is required!'}</SmallView>
        </FadeView>
      </View>
      {total && (
        <View style={style.caption_row}>
          <H2View role="none" textStyle={style.caption}>
            {total.name}
          </H2View>
          <H2View role="none" textStyle={style.caption}>
            {total.value}
          </H2View>
        </View>
      )}
    </>
  );
}
