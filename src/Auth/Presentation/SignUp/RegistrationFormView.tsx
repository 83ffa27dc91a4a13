/*
 * Lays out the e-mail form and sends it. What is typed goes straight to the view model, whose view
 * data comes back as values and errors. `useFieldOrder` gives the inputs their places, and after a
 * submit the focus goes to the first place with an error, or else to the consent. For that, the
 * errors must be listed in the order in which the inputs are drawn.
 */
import { useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { PhoneInputView } from '#/Core/Presentation/Components/Fields/Phone/PhoneInputView';
import { useFieldOrder } from '#/Core/Presentation/Components/Fields/useFieldOrder';
import { useAnnouncement } from '#/Core/Presentation/Components/Kit/useAnnouncement';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { focusControl } from '#/Platform/Focus/focusControl';
import { ConsentView } from './ConsentView';
import { getTextFields } from './getTextFields';
import { MarketingView } from './MarketingView';
import { ReferralCodeView } from './ReferralCodeView';
import type { ISignUpFormComponentViewModel } from './types';

export interface RegistrationFormProps {
  viewModel: ISignUpFormComponentViewModel;
  /** The texts of the form. */
  localization: LocalizationTexts;
  light?: boolean;
  /** Of an invitation. */
  mergeToken?: string;
}

/** Asks a new customer who they are. */
export function RegistrationFormView({ mergeToken, ...form }: RegistrationFormProps) {
  // The token is kept out of `form`, which is spread into the child views: `submit` alone needs
  // it.
  const { viewModel, localization, light } = form;
  // The label is also the `key` of its input, so no two fields may have the same one.
  const textFields = getTextFields(form);
  const { getField, getOrderProps } = useFieldOrder();

  const invitationOver: string | false =
    viewModel.viewData.isInvitationOver &&
    (localization.invitation_over || 'This invitation is not valid any more. You can sign up without it.');
  useAnnouncement(invitationOver);

  // React Native may leave a view that does nothing but lay out its children out of the native
  // tree. `collapsable={false}` keeps this one there, so that it can take the focus.
  const consent = useRef<ViewInstance>(null);
  const submit = async () => {
    await viewModel.submit(mergeToken);
    const { viewData } = viewModel;
    // Built anew after the wait, as `textFields` still holds the errors from the time of drawing.
    // Places 0 to 4 are the text fields, 5 is the phone: with a wrong password and a wrong phone,
    // `indexOf(true)` gives 3, the password. Without an error it gives -1, for which there must be
    // no field, so that the consent gets its turn.
    const errors = [...getTextFields(form).map(({ extError }) => Boolean(extError)), viewData.phoneError];
    const wrong = getField(errors.indexOf(true));
    if (wrong) wrong.focus();
    else if (viewData.privacyPolicyError) focusControl(consent.current!);
  };

  return (
    <View style={styles.form}>
      {invitationOver && <SmallView light={light}>{invitationOver}</SmallView>}
      <View style={styles.fields}>
        {textFields.map((field, place) => (
          <InputView key={field.label} {...field} {...getOrderProps(place)} />
        ))}
        <PhoneInputView
          {...getOrderProps(textFields.length, () => getField(textFields.length)?.blur())}
          label={localization.phone || 'Phone'}
          value={viewModel.viewData.phone}
          code={viewModel.viewData.countryCode}
          extError={viewModel.viewData.phoneError && (localization.phone_error || 'Please enter a valid phone!')}
          autoComplete="tel"
          onChangeText={viewModel.updatePhone}
        />
      </View>
      <ReferralCodeView {...form} />
      <View ref={consent} collapsable={false}>
        <ConsentView {...form} />
      </View>
      <MarketingView {...form} />
      <PrimaryButtonView
        light={light}
        text={localization.submit_btn || localization.register || 'Register'}
        onPress={() => void submit()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 15 }, fields: { gap: 8 } });
