/*
 * Draws two checkboxes, for e-mail and SMS, below the sentence that introduces them. Both come
 * from one local function, which turns a boolean of the view data into the 1 or 0 of a choice
 * item, and the item's value back into a boolean for the view model. Neither has an error: the
 * form can be sent with both left off.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceItemView } from '#/Core/Presentation/Components/Choices/ChoiceItemView';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { RegistrationFormProps } from './RegistrationFormView';

/** Asks by which ways the business may send news. */
export function MarketingView({ viewModel, localization, light }: RegistrationFormProps) {
  const { allowEmail, allowSms } = viewModel.viewData;
  // The id that `onChange` hands over is not needed, since each box is given its own update
  // method.
  const draw = (id: string, title: string, isAllowed: boolean, onChange: (isAllowed: boolean) => void) => (
    <ChoiceItemView
      value={{ id, type: 'checkbox', title, value: isAllowed ? 1 : 0 }}
      light={light}
      onChange={(_id, value) => onChange(Boolean(value))}
    />
  );
  return (
    <>
      <SmallView light={light}>
        {localization.preferences ||
          localization.i_want_to_receive_updates_about_promotions_coupons_surveys_and_news_via_optional ||
          'I want to receive updates about promotions, coupons, surveys and news via (Optional):'}
      </SmallView>
      <View style={styles.row}>
        {draw('email', localization.email || 'E-mail', allowEmail, viewModel.updateAllowEmail)}
        {draw('sms', localization.sms || 'SMS', allowSms, viewModel.updateAllowSms)}
      </View>
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 30 } });
