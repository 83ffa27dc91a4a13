import { useState } from 'react';
import { View } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { PhoneInputView } from '#/Core/Presentation/Components/Fields/Phone/PhoneInputView';
import { AddButtonView } from './AddButtonView';
import { AddFormView } from './AddFormView';
import type { ContactsSectionProps } from './AddressesView';
import { SectionRowView } from './SectionRowView';

/** The customer's phone numbers, and the form for one more. */
export function PhonesView({ viewModel, localization, style }: ContactsSectionProps) {
  const { phones, isOpenPhoneForm, phoneNumber, countryCode } = viewModel.viewData;
  const { phones: { add_form: form = {}, ...texts } = {} as LocalizationTexts } = localization;
  const [isAskedFor, setIsAskedFor] = useState(false);
  const title: string = form.title || localization.add_your_phone_number || 'Add your phone number';
  const save = () => void viewModel.savePhone();
  return (
    <View style={style.list}>
      {phones.map((phone) => (
        <SectionRowView
          key={phone.id}
          isActive={phone.default}
          title={phone.value}
          onUpdate={() => void viewModel.setDefaultPhone(phone.id)}
          onDelete={() => void viewModel.deletePhone(phone)}
        />
      ))}
      {isOpenPhoneForm ? (
        <AddFormView
          hint={
            !phones.length &&
            (texts.empty_message || localization.default_number_for_contact || 'Default number for contact')
          }
          title={title}
          texts={form}
          localization={localization}
          onSave={save}
        >
          <PhoneInputView
            aria-label={title}
            value={phoneNumber}
            code={countryCode}
            placeholder={form.phone_input_placeholder?.[countryCode?.toLowerCase() ?? '']}
            autoFocus={isAskedFor}
            autoComplete="tel"
            returnKeyType="done"
            onChangeText={(number) => viewModel.updatePhoneNumber(number)}
            onSubmitEditing={save}
          />
        </AddFormView>
      ) : (
        <AddButtonView
          text={texts.add_button_title || localization.add_number || 'Add number'}
          onPress={() => {
            setIsAskedFor(true);
            viewModel.togglePhones();
          }}
        />
      )}
    </View>
  );
}
