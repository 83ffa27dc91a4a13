import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { AccountConfiguration } from '../AccountConfiguration';
import { accountView } from '../accountView';
import { AccountTertiaryButtonView } from '../Kit/AccountTertiaryButtonView';
import { IAccountManagementViewModelType, type IAccountManagementViewModel } from './types';

const style = {
  container: {} as ViewStyle,
  card: {} as ViewStyle,
  description: {
    marginBottom: 0,
    padding: 14,
    borderWidth: 1,
    borderRadius: RADIUS,
    borderColor: '#b3261e',
    backgroundColor: '#fdecea',
    color: '#b3261e',
  } as TextStyle,
};

interface Props extends BoundProps<typeof style> {
  viewModel: IAccountManagementViewModel;
}

/** Where customers ask for the deletion of their account, and read that they have asked for it. */
export const AccountManagementComponent = accountView(AccountConfiguration.ComponentNames.accountManagement, style, {
  viewModel: IAccountManagementViewModelType,
})(({ viewModel, style: look, localization }: Props) => (
  <View style={look.container}>
    <CardView
      title={localization.title || localization.account_management || 'Account management'}
      containerStyles={look.card}
    >
      {viewModel.viewData.isDeleted ? (
        <ParagraphView textStyle={look.description}>
          {localization.description ||
            localization.were_working_on_deleting_your_account_once_your_account_is_deleted_you_will_receive_a_confirmation_email ||
            "We're working on deleting your account. Once your account is deleted you will receive a confirmation email."}
        </ParagraphView>
      ) : (
        <AccountTertiaryButtonView
          bold
          size="sm"
          text={localization.submit_button_label || localization.request_account_deletion || 'Request account deletion'}
          onPress={() => void viewModel.toggleAccountDeletion().catch(reportError)}
        />
      )}
    </CardView>
  </View>
));
