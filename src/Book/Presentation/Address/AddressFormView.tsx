/*
 * Draws the address fields and the buttons below them, and holds no state of its own: the texts,
 * the id being edited and the list of addresses all come from the view model. What is typed goes
 * to the view model and then to the owner through onChange. Confirming is left to the owner's
 * onSave, while cancelling closes the form on the view model directly.
 */
import { View } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { SecondaryButtonView } from '#/Core/Presentation/Components/Buttons/SecondaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import type { useFieldOrder } from '#/Core/Presentation/Components/Fields/useFieldOrder';
import type { AddressStyle } from './AddressChoiceItemComponent';
import type { IAddressChoiceItemViewModel } from './types';

interface Props extends Pick<ReturnType<typeof useFieldOrder>, 'getOrderProps'> {
  viewModel: IAddressChoiceItemViewModel;
  style: AddressStyle;
  localization: LocalizationTexts;
  /** Follows each change. */
  onChange: () => void;
  onSave: () => void;
}

/** The form for a new address, or one that is edited. */
export function AddressFormView({ viewModel, style, localization, getOrderProps, onChange, onSave }: Props) {
  // An empty address_id stands for a new address. With an id the postcode is locked, so the street
  // field is the last one open to typing and gets onSave as well. An empty values list leaves out
  // the cancel button, as there would be no address to go back to.
  const { values, address_id, address_line_one, address_line_two, postcode } = viewModel.viewData;
  // Wraps a change handler so that the owner hears of a text only after the view model has been
  // given it.
  const follow = (change: (text: string) => void) => (text: string) => {
    change(text);
    onChange();
  };
  return (
    <>
      <InputView
        label={localization.address_line_two || 'Flat / Unit / Building number'}
        value={address_line_two}
        noErrorPlaceholder
        autoComplete="address-line2"
        {...getOrderProps(0)}
        onChangeText={follow(viewModel.onChangeAddressLineTwo)}
      />
      <InputView
        label={localization.address_line_one || 'Street name'}
        value={address_line_one}
        noErrorPlaceholder
        autoComplete="address-line1"
        autoCapitalize="words"
        {...getOrderProps(1, address_id ? onSave : undefined)}
        onChangeText={follow(viewModel.onChangeAddressLineOne)}
      />
      <InputView
        label={localization.postcode || 'Postcode'}
        value={postcode}
        // Another postcode is another address.
        disabled={!!address_id}
        disabledStyle={style.input_locked}
        noErrorPlaceholder
        autoComplete="postal-code"
        autoCapitalize="characters"
        {...getOrderProps(2, onSave)}
        onChangeText={follow(viewModel.onChangePostcode)}
      />
      <View style={style.actions}>
        <PrimaryButtonView text={localization.confirm_address || 'Confirm address'} onPress={onSave} />
        {values.length > 0 && (
          <SecondaryButtonView
            text={localization.cancel || 'Cancel'}
            onPress={() => {
              // Empties the fields as well as closing the form, so it has to come before onChange
              // tells the owner.
              viewModel.collapse();
              onChange();
            }}
          />
        )}
      </View>
    </>
  );
}
