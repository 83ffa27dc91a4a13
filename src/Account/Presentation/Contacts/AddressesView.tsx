import type { Address } from '#/Account/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { expectText, FormView } from '../Kit/FormView';
import type { FormStyle } from '../Kit/sections';
import { ContactListView, type ContactListStyle } from './ContactListView';
import type { IContactsDetailsViewModel } from './types';

export interface ContactsSectionProps {
  title: string;
  viewModel: IContactsDetailsViewModel;
  localization: LocalizationTexts;
  style: ContactListStyle & FormStyle;
}

const getTitle = ({ address_formatted, address_line_one, postcode }: Address): string =>
  address_formatted || [address_line_one, postcode].filter(Boolean).join(', ');

export function AddressesView({ title, viewModel, localization, style }: ContactsSectionProps) {
  const { addresses, isOpenAddressForm, addressLineOne, addressLineTwo, postcode } = viewModel.viewData;
  const { add_form: form = {}, ...texts }: LocalizationTexts = localization.addresses_panel ?? {};
  const building = {
    label: form.address_line_two_input_label || localization.address_form_line_two || 'Flat / Unit / Building number',
    value: addressLineTwo,
    autoComplete: 'address-line2',
    autoCapitalize: 'words',
    ...expectText(form.address_line_two_input_error),
    onChangeText: viewModel.updateAddressLineTwo,
  } as const;
  const street = {
    label: form.address_line_one_input_label || localization.street_name || 'Street name',
    value: addressLineOne,
    autoComplete: 'address-line1',
    textContentType: 'streetAddressLine1',
    autoCapitalize: 'words',
    ...expectText(form.address_line_one_input_error),
    onChangeText: viewModel.updateAddressLineOne,
  } as const;
  const code = {
    label: form.postcode_label || localization.post_code || 'Post code',
    value: postcode,
    autoComplete: 'postal-code',
    textContentType: 'postalCode',
    autoCapitalize: 'characters',
    ...expectText(form.postcode_error),
    onChangeText: viewModel.updatePostcode,
  } as const;
  return (
    <ContactListView
      title={title}
      contacts={addresses}
      getTitle={getTitle}
      isFormOpen={isOpenAddressForm}
      formTitle={form.title || localization.add_your_address_details || 'Add your address details'}
      hint={texts.empty_message || localization.default_address_for_contact || 'Default address for contact'}
      addText={texts.add_button_title || localization.add_address || 'Add address'}
      style={style}
      onChoose={viewModel.setDefaultAddress}
      onDelete={viewModel.deleteAddress}
      onOpenForm={viewModel.toggleAddresses}
    >
      {(isAskedFor) => (
        <FormView
          rows={[[building], [street, code]]}
          saveText={form.confirm_button_title || localization.save || 'Save'}
          style={style}
          autoFocus={isAskedFor}
          onSave={() => void viewModel.saveAddress()}
        />
      )}
    </ContactListView>
  );
}
