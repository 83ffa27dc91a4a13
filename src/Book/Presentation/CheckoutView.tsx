import type { RefObject } from 'react';
import { type TextStyle, View, type ViewStyle, type ViewInstance } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { UnderlineButtonView } from '#/Core/Presentation/Components/Buttons/UnderlineButtonView';
import { ChoiceItemView } from '#/Core/Presentation/Components/Choices/ChoiceItemView';
import { useAnnouncement } from '#/Core/Presentation/Components/Kit/useAnnouncement';
import { FadeView } from '#/Core/Presentation/Components/Motion/FadeView';
import { H2View, ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { Id, PaymentMethodsProps, PriceRow } from '../types';
import { PaymentMethodsComponent } from './PaymentMethodsSlot';

/** What the view models of both checkouts do. */
export interface CheckoutActions extends Omit<PaymentMethodsProps, 'transactionId' | 'hidesCompleteButton' | 'onInit'> {
  /** The payment methods show, or could not be loaded. Before that nobody could tell what a press would pay with. */
  readonly allowPayment: () => void;
  readonly updatePrivacyPolicyAgree: () => void;
  readonly navigateToPrivacyPolicy: () => Promise<unknown>;
  readonly navigateToLicenseAgreements: () => Promise<unknown>;
}

interface Props {
  viewModel: CheckoutActions;
  transactionId?: Id;
  total?: PriceRow;
  hasAgreed: boolean;
  /** The customer has pressed on without agreeing. */
  isConsentMissing: boolean;
  /** Gets the view of the consent. */
  consent?: RefObject<ViewInstance | null>;
  style: {
    details: ViewStyle;
    consent: ViewStyle;
    choice_item_text: TextStyle;
    underline_btn: ViewStyle;
    error: TextStyle;
    caption_row: ViewStyle;
    caption: TextStyle;
  };
  localization: LocalizationTexts;
}

/** How the booking is paid, what the customer agrees with, and what it costs. */
export function CheckoutView(props: Props) {
  const { viewModel, transactionId, total, hasAgreed, isConsentMissing, style, localization } = props;
  // Phones don't draw the blank at an end.
  const sentence = (localization.i_have_read_and_agree_with || 'I have read and agree with ').trim();
  const privacyPolicy = localization.privacy_policy || 'Privacy Policy';
  const and = localization.and || 'and';
  const terms = localization.terms_and_conditions || 'Terms and Conditions.';
  const error: string = localization.field_is_required || 'Field is required!';
  useAnnouncement(isConsentMissing && error);
  const linkStyle = { wrapperStyle: style.underline_btn, containerStyle: style.underline_btn };
  return (
    <>
      {transactionId !== undefined && (
        <PaymentMethodsComponent
          transactionId={transactionId}
          onInit={viewModel.allowPayment}
          hidesCompleteButton
          onStartLoading={viewModel.onStartLoading}
          onEndLoading={viewModel.onEndLoading}
          onError={(error) => {
            viewModel.allowPayment();
            viewModel.onError(error);
          }}
        />
      )}
      <View ref={props.consent} collapsable={false} style={style.details}>
        <ChoiceItemView
          value={{ id: 'privacyPolicy', type: 'checkbox', title: '', value: hasAgreed ? 1 : 0 }}
          aria-label={[sentence, privacyPolicy, and, terms].join(' ')}
          onChange={viewModel.updatePrivacyPolicyAgree}
        >
          <View style={style.consent}>
            <ParagraphView textStyle={style.choice_item_text}>{sentence}</ParagraphView>
            <UnderlineButtonView
              {...linkStyle}
              text={privacyPolicy}
              onPress={() => void viewModel.navigateToPrivacyPolicy()}
            />
            <ParagraphView textStyle={style.choice_item_text}>{and}</ParagraphView>
            <UnderlineButtonView
              {...linkStyle}
              text={terms}
              onPress={() => void viewModel.navigateToLicenseAgreements()}
            />
          </View>
        </ChoiceItemView>
        <FadeView visible={isConsentMissing} duration={200}>
          <SmallView role="alert" textStyle={style.error}>
            {error}
          </SmallView>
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
