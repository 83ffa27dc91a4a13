import { View } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { PhoneInputView } from '#/Core/Presentation/Components/Fields/Phone/PhoneInputView';
import { SectionButton } from '../Kit/SectionButton';
import type { ContactsSectionProps } from './AddressesView';
import { ContactListView } from './ContactListView';

export function PhonesView({ title, viewModel, localization, style }: ContactsSectionProps) {
  const { phones, isOpenPhoneForm, phoneNumber, countryCode = '' } = viewModel.viewData;
  const { add_form: form = {}, ...texts }: LocalizationTexts = localization.phones ?? {};
  const formTitle: string = form.title || localization.add_your_phone_number || 'Add your phone number';
  const save = () => void viewModel.savePhone();
  return (
    <ContactListView
      title={title}
      contacts={phones}
      getTitle={({ value }) => value}
      isFormOpen={isOpenPhoneForm}
      formTitle={formTitle}
      hint={texts.empty_message || localization.default_number_for_contact || 'Default number for contact'}
      addText={texts.add_button_title || localization.add_number || 'Add number'}
      style={style}
      onChoose={viewModel.setDefaultPhone}
      onDelete={viewModel.deletePhone}
      onOpenForm={viewModel.togglePhones}
    >
      {(isAskedFor) => (
        <>
          <View style={style.inputContainer}>
            <PhoneInputView
              aria-label={formTitle}
              value={phoneNumber}
              code={countryCode}
              placeholder={form.phone_input_placeholder?.[countryCode.toLowerCase()]}
              autoFocus={isAskedFor}
              autoComplete="tel"
              returnKeyType="done"
              onChangeText={viewModel.updatePhoneNumber}
              onSubmitEditing={save}
              containerStyle={style.inputPadding}
            />
          </View>
          <SectionButton text={form.confirm_button_title || localization.save || 'Save'} style={style} onPress={save} />
        </>
      )}
    </ContactListView>
  );
}
