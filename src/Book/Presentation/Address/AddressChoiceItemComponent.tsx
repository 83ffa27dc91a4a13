import { useEffect, useRef, useState } from 'react';
import { type TextStyle, View, type ViewStyle } from 'react-native';
import { isSameAddress } from '#/Book/Domain/Process/details';
import type { Address } from '#/Book/types';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getBorderStyle } from '#/Core/Frame/Theme/colorScheme';
import { UnderlineButtonView } from '#/Core/Presentation/Components/Buttons/UnderlineButtonView';
import { ChoiceItemView } from '#/Core/Presentation/Components/Choices/ChoiceItemView';
import { FieldMessage } from '#/Core/Presentation/Components/Fields/FieldMessage';
import type { FieldStyle } from '#/Core/Presentation/Components/Fields/fieldStyles';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { useFieldOrder } from '#/Core/Presentation/Components/Fields/useFieldOrder';
import { useSteadyCallback } from '#/Core/Presentation/Components/Kit/useSteadyCallback';
import { AlternateView } from '#/Core/Presentation/Components/Motion/AlternateView';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import type { Form } from '../Choices/types';
import { TextButton } from '../Summary/TextButton';
import { useWaiting, type WaitingProps } from '../useWaiting';
import { AddressFormView } from './AddressFormView';
import { IAddressChoiceItemViewModelType, type IAddressChoiceItemViewModel } from './types';

const getStyle = ({ colors }: StyleTheme) => ({
  container: { width: '100%' } as ViewStyle,
  list: { paddingBottom: 8 } as ViewStyle,
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    minHeight: 52,
    paddingVertical: 12,
    ...getBorderStyle(),
  } as ViewStyle,
  address: { flexGrow: 1, flexShrink: 1, flexBasis: 0 } as ViewStyle,
  add_btn_text: { color: colors?.secondary_color || 'rgb(17, 85, 204)' } as TextStyle,
  form: { gap: 10 } as ViewStyle,
  /** There to be read. */
  input_locked: { backgroundColor: '#f0f3f7', color: '#4f657e' } as TextStyle,
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 10 } as ViewStyle,
});

export type AddressStyle = ReturnType<typeof getStyle>;

interface Props extends BoundProps<typeof getStyle>, WaitingProps, Pick<Form, 'beforeNext'> {
  /** What the booking holds. */
  value?: Partial<Address>;
  isRequired?: boolean;
  onChange?: (address: Partial<Address>) => void;
  viewModel: IAddressChoiceItemViewModel;
}

const getText = ({ address_formatted, address_line_one, address_line_two, postcode }: Address): string =>
  address_formatted || [address_line_one, address_line_two, postcode].filter(Boolean).join(', ');

/** One of the customer's addresses, or a new one. */
export const AddressChoiceItemComponent = bookView(BookConfiguration.ComponentNames.addressChoiceItem, getStyle, {
  viewModel: IAddressChoiceItemViewModelType,
})((props: Props) => {
  const { value, isRequired, beforeNext, onChange, viewModel, style, localization } = props;
  const { values, visible, error } = viewModel.viewData;
  const wait = useWaiting(props);
  const report = useSteadyCallback(() => {
    const { chosen } = viewModel;
    if (!isSameAddress(chosen, value ?? {})) onChange?.(chosen);
  });
  /** Whether the list or the form is to show is known only then. */
  const [isLoaded, setIsLoaded] = useState(false);
  const load = useSteadyCallback(async () => {
    await wait(viewModel.load(value));
    setIsLoaded(true);
    report();
  });
  useEffect(() => void load(), [load]);
  const confirm = useSteadyCallback(() => viewModel.confirm(isRequired).then(report));
  useEffect(() => beforeNext?.(confirm), [beforeNext, confirm]);

  const { getField, getOrderProps } = useFieldOrder();
  const focus = useSteadyCallback(() => getField(0)?.focus());
  // A form that is open from the beginning has not been asked for: the focus stays where it is.
  const hasList = useRef(false);
  useEffect(() => {
    if (visible && hasList.current) focus();
    hasList.current = isLoaded && !visible;
  }, [visible, isLoaded, focus]);
  const edit: string = localization.edit || 'Edit';
  if (!isLoaded) return null;
  return (
    <View style={style.container}>
      <AlternateView isShown={!visible} style={style.list}>
        <ArrowKeys role="radiogroup" aria-label={localization.address || 'Address'}>
          {values.map((address) => (
            <View key={address.id} style={style.row}>
              <View style={style.address}>
                <ChoiceItemView
                  value={{ id: address.id, type: 'select', title: getText(address), value: address.default ? 1 : 0 }}
                  onChange={() => {
                    viewModel.select(address.id);
                    report();
                  }}
                />
              </View>
              <UnderlineButtonView
                bold
                text={edit}
                aria-label={`${edit}: ${getText(address)}`}
                onPress={() => viewModel.edit(address)}
              />
            </View>
          ))}
        </ArrowKeys>
        <TextButton
          icon="kq-plus"
          text={localization.add_new_address || 'Add a new address'}
          style={style}
          onPress={viewModel.expand}
        />
      </AlternateView>
      <AlternateView isShown={visible} style={style.form}>
        <AddressFormView
          viewModel={viewModel}
          style={style}
          localization={localization}
          getOrderProps={getOrderProps}
          onChange={report}
          onSave={() => void wait(viewModel.save()).then(report)}
        />
      </AlternateView>
      <FieldMessage error={error} style={InputView.getStyle() as FieldStyle} />
    </View>
  );
});
