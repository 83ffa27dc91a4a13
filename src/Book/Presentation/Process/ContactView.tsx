import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { ChoiceItemView } from '#/Core/Presentation/Components/Choices/ChoiceItemView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { PhoneInputView } from '#/Core/Presentation/Components/Fields/Phone/PhoneInputView';
import type { InputProps } from '#/Core/Presentation/Components/Fields/types';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { H4View } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { TextButton } from '../Summary/TextButton';
import { isAddressAsked, isAddressTyped, isPhoneTyped } from './contact';
import type { StepProps } from './StepProps';
import type { ContactField } from './types';

interface Props extends StepProps {
  /** Of the studio: numbers are typed as they are dialled there. */
  countryCode?: string;
}

/** Asks how the studio reaches the customer. */
export function ContactView({ viewModel, style, localization, countryCode }: Props) {
  const { viewData } = viewModel;
  const { phones, addresses, visible_phone, visible_address } = viewData;
  const field = (name: ContactField, label: string, props: InputProps) => (
    <InputView
      label={label}
      value={viewData[name]}
      noErrorPlaceholder={false}
      containerStyle={style.input}
      disabledStyle={style.input_locked}
      {...props}
      onChangeText={(text) => viewModel.updateContact(name, text)}
    />
  );
  const row = (id: number | string, title: string, isChosen: boolean, choose: (id: number | string) => void) => (
    <View key={id} style={style.list_item}>
      <ChoiceItemView value={{ id, type: 'select', title, value: isChosen ? 1 : 0 }} onChange={() => choose(id)} />
    </View>
  );
  /** Takes the focus. What is open from the start does not. */
  const [askedFor, setAskedFor] = useState<'phone' | 'address'>();
  const add = (what: typeof askedFor, text: string, open: () => void) => {
    const press = () => {
      setAskedFor(what);
      open();
    };
    const { add_btn, add_icon: add_btn_icon, add_text: add_btn_text } = style;
    return <TextButton icon="kq-plus" text={text} style={{ add_btn, add_btn_icon, add_btn_text }} onPress={press} />;
  };
  const isNewPhone = isPhoneTyped(viewData);
  const isNewAddress = isAddressTyped(viewData);
  return (
    <View style={style.summary}>
      <Caption icon="kq-account-contact-details" style={style}>
        {localization.contact_details || 'Contact details'}
      </Caption>
      {field('first_name', localization.first_name || 'First name:', {
        disabled: viewData.disabled_first_name,
        autoComplete: 'given-name',
        autoCapitalize: 'words',
      })}
      {field('last_name', localization.last_name || 'Last name:', {
        disabled: viewData.disabled_last_name,
        autoComplete: 'family-name',
        autoCapitalize: 'words',
      })}
      {field('email', localization.email || 'Email:', {
        disabled: viewData.disabled_email,
        autoComplete: 'email',
        keyboardType: 'email-address',
      })}

      <Caption icon="kq-call" style={style}>
        {localization.phone_number || 'Phone number'}
      </Caption>
      {phones.length > 0 && (
        <ArrowKeys role="radiogroup" aria-label={localization.phone_number || 'Phone number'}>
          {phones.map(({ id, value, default: isMarked }) =>
            row(id, value, isMarked && !isNewPhone, viewModel.onPhoneChange),
          )}
        </ArrowKeys>
      )}
      {visible_phone ? (
        <PhoneInputView
          aria-label={localization.phone_number || 'Phone number'}
          placeholder={localization.phone_placeholder || '0121 234 5678'}
          code={countryCode}
          value={viewData.phone}
          typed={viewData.typed_phone}
          autoFocus={askedFor === 'phone'}
          autoComplete="tel"
          onType={viewModel.keepTypedPhone}
          onChangeText={(text) => viewModel.updateContact('phone', text)}
        />
      ) : (
        add('phone', localization.add_a_new_phone || 'Add a new phone', viewModel.togglePhone)
      )}

      {isAddressAsked(viewData) ? null : (
        <>
          <Caption icon="location" style={style}>
            {localization.address || 'Address'}
          </Caption>
          {addresses.length > 0 && (
            <ArrowKeys role="radiogroup" aria-label={localization.address || 'Address'}>
              {addresses.map(({ id, address_line_one, postcode, default: isMarked }) =>
                row(id, `${address_line_one}, ${postcode}`, isMarked && !isNewAddress, viewModel.onAddressChange),
              )}
            </ArrowKeys>
          )}
          {visible_address ? (
            <>
              {field('address_line_two', localization.address_line_two || 'Flat / Unit / Building number', {
                autoFocus: askedFor === 'address',
                autoComplete: 'address-line2',
              })}
              {field('address_line_one', localization.address_line_one || 'Street name', {
                autoComplete: 'address-line1',
                autoCapitalize: 'words',
              })}
              {field('postcode', localization.postcode || 'Postcode', {
                disabled: viewData.disabled_postcode,
                autoComplete: 'postal-code',
                autoCapitalize: 'characters',
              })}
            </>
          ) : (
            add('address', localization.add_a_new_address || 'Add a new address', viewModel.toggleAddress)
          )}
        </>
      )}
    </View>
  );
}

const Caption = ({ icon, style, children }: Pick<StepProps, 'style'> & { icon: string; children: ReactNode }) => (
  <View style={style.label}>
    <IconComponent name={icon} size={18} color={style.icon.color} />
    <H4View aria-level={2} textStyle={style.text}>
      {children}
    </H4View>
  </View>
);
