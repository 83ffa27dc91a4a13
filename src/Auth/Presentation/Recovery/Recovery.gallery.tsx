import { StyleSheet, View } from 'react-native';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { ClaimAccountInfoScreenComponent } from '../ClaimAccount/ClaimAccountInfoScreenComponent';
import { ClaimAccountScreenComponent, ResetPasswordScreenComponent } from './mailRequestScreens';
import { RecoverPasswordScreenComponent } from './RecoverPasswordScreenComponent';
import type { IMailRequestScreenViewModel, IRecoverPasswordScreenViewModel, RecoverPasswordViewData } from './types';

const nothing = () => {};
const done = async () => {};
const opened = async () => '';
const navigation: ScreenNavigation = { setOptions: nothing, goBack: nothing, getState: () => ({}) as never };

const mailRequest = (email: string, isSent = false): IMailRequestScreenViewModel => ({
  viewData: { email, isSent, loading: false, error: '' },
  updateEmail: nothing,
  submit: done,
  onErrorDismiss: nothing,
});

const recovery = (viewData: Partial<RecoverPasswordViewData>): IRecoverPasswordScreenViewModel => ({
  viewData: {
    email: '',
    password: '',
    confirm_password: '',
    loading: false,
    error: '',
    isChanged: false,
    isRefused: false,
    ...viewData,
  },
  onPassword: nothing,
  onConfirmPassword: nothing,
  onSubmit: done,
  onErrorDismiss: nothing,
  onSignIn: opened,
});

const Recovery = ({ token, ...viewData }: Partial<RecoverPasswordViewData> & { token?: string }) => (
  <View style={styles.phone}>
    <RecoverPasswordScreenComponent
      navigation={navigation}
      route={{ params: { token } }}
      viewModel={recovery(viewData)}
    />
  </View>
);

const email = 'marie-therese.hoffmann@lumet.test';

export const gallery: Gallery = {
  title: 'Ways back into an account',
  states: {
    'claiming explained': () => (
      <View style={styles.phone}>
        <ClaimAccountInfoScreenComponent
          navigation={navigation}
          viewModel={{ claimAccount: opened, dismiss: nothing }}
        />
      </View>
    ),
    claiming: () => (
      <View style={styles.phone}>
        <ClaimAccountScreenComponent navigation={navigation} viewModel={mailRequest('')} />
      </View>
    ),
    'mail sent': () => (
      <View style={styles.phone}>
        <ResetPasswordScreenComponent navigation={navigation} viewModel={mailRequest(email, true)} />
      </View>
    ),
    'new password': () => <Recovery token="a" />,
    'used link': () => <Recovery token="a" password="secret" confirm_password="secret" isRefused />,
    'half a link': () => <Recovery />,
    'password changed': () => <Recovery token="a" email={email} isChanged />,
  },
};

const styles = StyleSheet.create({ phone: { height: 640, overflow: 'hidden' } });
