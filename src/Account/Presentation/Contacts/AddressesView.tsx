import { useRef, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { Address } from '#/Account/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import type { FieldHandle } from '#/Core/Presentation/Components/Fields/types';
import { AddButtonView } from './AddButtonView';
import { AddFormView } from './AddFormView';
import { SectionRowView } from './SectionRowView';
import type { IContactsDetailsViewModel } from './types';

export interface ContactsSectionProps {
  viewModel: IContactsDetailsViewModel;
  localization: LocalizationTexts;
  style: Record<'list' | 'inputs' | 'halfInput', ViewStyle>;
}

const getTitle = ({ address_formatted, address_line_one, postcode }: Address): string =>
  address_formatted || `${address_line_one}, ${postcode}`;

/** Where the customer lives, and the form for one more address. */
export function AddressesView({ viewModel, localization, style }: ContactsSectionProps) {
  const { addresses, isOpenAddressForm, addressLineOne, addressLineTwo, postcode } = viewModel.viewData;
  const { addresses_panel: { add_form: form = {}, ...texts } = {} as LocalizationTexts } = localization;
  /** Whoever asks for the form wants to type. One that is there from the start takes no focus. */
  const [isAskedFor, setIsAskedFor] = useState(false);
  const street = useRef<FieldHandle>(undefined);
  const code = useRef<FieldHandle>(undefined);
  const save = () => void viewModel.saveAddress();
  return (
    <View style={style.list}>
      {addresses.map((address) => (
        <SectionRowView
          key={address.id}
          isActive={address.default}
          title={getTitle(address)}
          onUpdate={() => void viewModel.setDefaultAddress(address.id)}
          onDelete={() => void viewModel.deleteAddress(address)}
        />
      ))}
      {isOpenAddressForm ? (
        <AddFormView
          hint={
            !addresses.length &&
            (texts.empty_message || localization.default_address_for_contact || 'Default address for contact')
          }
          title={form.title || localization.add_your_address_details || 'Add your address details'}
          texts={form}
          localization={localization}
          onSave={save}
        >
          <View style={{ gap: style.inputs.gap }}>
            <InputView
              label={
                form.address_line_two_input_label ||
                localization.address_form_line_two ||
                'Flat / Unit / Building number'
              }
              value={addressLineTwo}
              autoFocus={isAskedFor}
              autoComplete="address-line2"
              autoCapitalize="words"
              returnKeyType="next"
              validateOnInput
              verify={(text) => (text ? undefined : form.address_line_two_input_error)}
              onChangeText={(text) => viewModel.updateAddressLineTwo(text)}
              onSubmitEditing={() => street.current?.focus()}
            />
            <View style={style.inputs}>
              <InputView
                label={form.address_line_one_input_label || localization.street_name || 'Street name'}
                value={addressLineOne}
                autoComplete="address-line1"
                textContentType="streetAddressLine1"
                autoCapitalize="words"
                returnKeyType="next"
                validateOnInput
                verify={(text) => (text ? undefined : form.address_line_one_input_error)}
                containerStyle={style.halfInput}
                getRef={(field) => (street.current = field)}
                onChangeText={(text) => viewModel.updateAddressLineOne(text)}
                onSubmitEditing={() => code.current?.focus()}
              />
              <InputView
                label={form.postcode_label || localization.post_code || 'Post code'}
                value={postcode}
                autoComplete="postal-code"
                textContentType="postalCode"
                autoCapitalize="characters"
                returnKeyType="done"
                validateOnInput
                verify={(text) => (text ? undefined : form.postcode_error)}
                containerStyle={style.halfInput}
                getRef={(field) => (code.current = field)}
                onChangeText={(text) => viewModel.updatePostcode(text)}
                onSubmitEditing={save}
              />
            </View>
          </View>
        </AddFormView>
      ) : (
        <AddButtonView
          text={texts.add_button_title || localization.add_address || 'Add address'}
          onPress={() => {
            setIsAskedFor(true);
            viewModel.toggleAddresses();
          }}
        />
      )}
    </View>
  );
}
