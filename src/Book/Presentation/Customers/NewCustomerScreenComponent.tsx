import type { ViewStyle } from 'react-native';
import { BookConfig } from '#/Book/BookConfig';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { H2View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ModalScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/ModalScreenView';
import { ShellView } from '#/Core/Presentation/Navigation/ScreenFrame/ShellView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { CustomerSearchView } from './CustomerSearchView';
import { INewCustomerScreenViewModelType, type INewCustomerScreenViewModel } from './types';

const style = {
  /** Takes the height that the button leaves. */
  search: { flexGrow: 1, marginBottom: 20 } as ViewStyle,
};

interface Props extends BoundProps<typeof style> {
  navigation?: ScreenNavigation;
  viewModel: INewCustomerScreenViewModel;
}

const { newCustomer } = BookConfiguration.ComponentNames;

/** Where the staff finds a customer, or begins a new one. */
export const NewCustomerScreenComponent = bookView(
  newCustomer,
  style,
  { viewModel: INewCustomerScreenViewModelType },
  { isPage: true, isPersonal: true },
)(({ navigation, viewModel, style, localization }: Props) => (
  <ModalScreenView
    navigation={navigation}
    presentation="fullScreenModal"
    moduleName={BookConfig.moduleName}
    componentName={newCustomer}
    errorPopUp={viewModel.viewData.error}
    onErrorDismiss={viewModel.onErrorDismiss}
  >
    <ShellView size="sm">
      <H2View aria-level={1}>{localization.title || localization.find_customer || 'Find customer'}</H2View>
      {localization.description ? <ParagraphView>{localization.description}</ParagraphView> : null}
      <CustomerSearchView
        label={localization.customer_name || 'Customer Name'}
        value={viewModel.viewData.client}
        newCustomerText={localization.new_customer || 'New customer'}
        containerStyle={style.search}
        onSearch={viewModel.getClients}
        onChange={viewModel.updateClient}
        onNewCustomer={viewModel.addNewCustomer}
      />
      <PrimaryButtonView
        text={localization.save || 'Save'}
        disabled={!viewModel.viewData.client}
        onPress={viewModel.submit}
      />
    </ShellView>
  </ModalScreenView>
));
