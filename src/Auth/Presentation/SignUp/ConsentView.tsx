/*
 * Draws a checkbox whose title is a sentence with two links in it, and an error below. The view
 * keeps no state of its own: a change of the box goes to `updatePrivacyPolicyAgree`, which in the
 * view model also takes the error back, and the tick is drawn again from the view data. The links
 * call the two navigation methods of the view model.
 */
import { StyleSheet, View } from 'react-native';
import { UnderlineButtonView } from '#/Core/Presentation/Components/Buttons/UnderlineButtonView';
import { ChoiceItemView } from '#/Core/Presentation/Components/Choices/ChoiceItemView';
import { useAnnouncement } from '#/Core/Presentation/Components/Kit/useAnnouncement';
import { FadeView } from '#/Core/Presentation/Components/Motion/FadeView';
import { AnimatedTextView } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { RegistrationFormProps } from './RegistrationFormView';

/** Asks for the consent without which nobody gets an account. */
export function ConsentView({ viewModel, localization, light }: RegistrationFormProps) {
  const { privacyPolicyAgree, privacyPolicyError } = viewModel.viewData;
  // Trimmed because the default ends in a blank. The gap comes from `columnGap` on the screen and
  // from `join(' ')` in the label, which would otherwise have two blanks after "with".
  const agree = (localization.i_have_read_and_agree_with || 'I have read and agree with ').trim();
  const privacyPolicy = localization.privacy_policy || 'Privacy Policy';
  const and = localization.and || 'and';
  // The full stop is part of the link's text: as an item of its own it would stand 4 away from the
  // last word and could wrap to a line by itself.
  const terms = `${localization.terms_and_conditions || 'Terms and Conditions'}.`;
  const error = localization.privacy_policy_error || localization.field_is_required || 'Field is required!';
  // Gets `false` as long as there is no error, and the text itself once there is one.
  useAnnouncement(privacyPolicyError && error);
  return (
    <View>
      <ChoiceItemView
        value={{ id: 'privacyPolicy', type: 'checkbox', title: '', value: privacyPolicyAgree ? 1 : 0 }}
        testID="privacyPolicy"
        aria-label={[agree, privacyPolicy, and, terms].join(' ')}
        light={light}
        onChange={(_id, value) => viewModel.updatePrivacyPolicyAgree(Boolean(value))}
      >
        <View style={styles.sentence}>
          <SmallView light={light}>{agree}</SmallView>
          <UnderlineButtonView light={light} text={privacyPolicy} onPress={viewModel.navigateToPrivacyPolicy} />
          <SmallView light={light}>{and}</SmallView>
          <UnderlineButtonView light={light} text={terms} onPress={viewModel.navigateToLicenseAgreements} />
        </View>
      </ChoiceItemView>
      <FadeView visible={privacyPolicyError} duration={200} style={styles.error}>
        <AnimatedTextView role="alert" textStyle={[styles.errorText, light && styles.light]}>
          {error}
        </AnimatedTextView>
      </FadeView>
    </View>
  );
}

const styles = StyleSheet.create({
  // The blanks between the words of the sentence.
  sentence: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  // Keeps the room of one line, so that the form does not move when the error comes.
  error: { minHeight: 24 },
  errorText: { fontSize: 12, lineHeight: 24, color: 'rgba(255, 0, 0, 1)' },
  light: { color: '#FF9B9B' },
});
