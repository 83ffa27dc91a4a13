import { View, type ViewStyle } from 'react-native';
import { BookConfig } from '#/Book/BookConfig';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { PhoneInputView } from '#/Core/Presentation/Components/Fields/Phone/PhoneInputView';
import type { InputProps } from '#/Core/Presentation/Components/Fields/types';
import { useFieldOrder } from '#/Core/Presentation/Components/Fields/useFieldOrder';
import { H2View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ModalScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/ModalScreenView';
import { ShellView } from '#/Core/Presentation/Navigation/ScreenFrame/ShellView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { ICustomerDetailsScreenViewModelType, type ICustomerDetailsScreenViewModel } from './types';

const style = {
  fields: { gap: 15, marginBottom: 30 } as ViewStyle,
  row: { flexDirection: 'row', gap: 15 } as ViewStyle,
  half: { flexGrow: 1, flexShrink: 1, flexBasis: 0 } as ViewStyle,
};

interface Props extends BoundProps<typeof style> {
  navigation?: ScreenNavigation;
  viewModel: ICustomerDetailsScreenViewModel;
}

/** In the order in which Enter goes through them. */
const fields = ['first_name', 'last_name', 'phone', 'email', 'address', 'city', 'postcode'] as const;

const { customerDetails } = BookConfiguration.ComponentNames;

/** Where the staff enters a customer. */
export const CustomerDetailsScreenComponent = bookView(
  customerDetails,
  style,
  { viewModel: ICustomerDetailsScreenViewModelType },
  { isPage: true },
)(({ navigation, viewModel, style, localization }: Props) => {
  const { customerDetails: client, dialingCode, validations, loading, error } = viewModel.viewData;
  const submit = () => void viewModel.submit();
  const { getOrderProps } = useFieldOrder();
  const field = (name: (typeof fields)[number], label: string, props: InputProps = {}) => ({
    label: localization[name] || label,
    value: client[name],
    ...getOrderProps(fields.indexOf(name), name === 'postcode' ? submit : undefined),
    ...props,
    onChangeText: (text: string) => viewModel.update({ [name]: text }),
  });
  const emailError =
    localization.email_error || localization.please_enter_a_valid_email || 'Please enter a valid email!';
  return (
    <ModalScreenView
      navigation={navigation}
      presentation="fullScreenModal"
      moduleName={BookConfig.moduleName}
      componentName={customerDetails}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onDismissError}
    >
      <ShellView size="sm" scrollViewProps={{ extraScroll: 20 }}>
        <H2View aria-level={1}>{localization.title || 'Customer details'}</H2View>
        {localization.description ? <ParagraphView>{localization.description}</ParagraphView> : null}
        <View style={style.fields}>
          <InputView
            {...field('first_name', 'First name', {
              autoCapitalize: 'sentences',
              autoComplete: 'given-name',
              textContentType: 'givenName',
            })}
          />
          <InputView
            {...field('last_name', 'Last name', {
              autoCapitalize: 'sentences',
              autoComplete: 'family-name',
              textContentType: 'familyName',
            })}
          />
          <PhoneInputView {...field('phone', 'Phone')} code={dialingCode} />
          <InputView
            {...field('email', 'E-mail', {
              keyboardType: 'email-address',
              autoComplete: 'email',
              textContentType: 'emailAddress',
              extError: validations.email?.error && emailError,
            })}
          />
          <InputView {...field('address', 'Address', { autoCapitalize: 'words' })} />
          <View style={style.row}>
            <InputView
              {...field('city', 'City', {
                autoCapitalize: 'sentences',
                textContentType: 'addressCity',
                containerStyle: style.half,
              })}
            />
            <InputView
              {...field('postcode', 'Postcode', {
                autoCapitalize: 'characters',
                textContentType: 'postalCode',
                containerStyle: style.half,
              })}
            />
          </View>
        </View>
        <PrimaryButtonView text={localization.submit_label || localization.save || 'Save'} onPress={submit} />
      </ShellView>
    </ModalScreenView>
  );
});
