import { useState } from 'react';
import { Keyboard, StyleSheet, View, type ViewStyle } from 'react-native';
import { SignTabs } from '#/Auth/AuthConfig';
import type { FocusedField } from '#/Core/Presentation/Components/Fields/focusedRef';
import { TabsPanelView } from '#/Core/Presentation/Components/Scrolling/TabsPanelView';
import { AuthRoutes } from '../AuthRoutes';
import { SignInFormComponent } from '../SignIn/SignInFormComponent';
import { SignUpFormComponent } from '../SignUp/SignUpFormComponent';
import { AuthShellView } from '../Welcome/AuthShellView';
import type { ISignScreenViewModel, SignRouteParams, SignTab } from './types';

interface Props {
  route: { name: string; params?: SignRouteParams };
  viewModel: ISignScreenViewModel;
  titles: Record<'sign-in' | 'sign-up', string>;
  style: Record<'shellContainer' | 'content', ViewStyle>;
  light: boolean;
}

/** How much of the form stays visible below a focused field, above the keyboard. */
const roomBelow: Record<SignTab, number> = { welcome: 0, 'sign-in': 150, 'sign-up': 50 };

/** Both forms, or the one that the route is for. What was typed stays while the customer looks at the other one. */
export function SignFormsView({ route, viewModel, titles, style, light }: Props) {
  const { tab, code } = viewModel.viewData;
  // While the screen turns to the welcome, the last form still fades out.
  const [form, setForm] = useState(tab);
  if (tab !== form && tab !== SignTabs.Welcome) setForm(tab);

  const signIn = {
    tag: SignTabs.SignIn,
    title: titles[SignTabs.SignIn],
    component: (
      <SignInFormComponent
        light={light}
        disabledSignUp={route.name === AuthRoutes.SignInOnly}
        onStartLoading={() => viewModel.onStartLoading(SignTabs.SignIn)}
        onEndLoading={() => viewModel.onEndLoading(SignTabs.SignIn)}
      />
    ),
  };
  const signUp = {
    tag: SignTabs.SignUp,
    title: titles[SignTabs.SignUp],
    component: (
      <SignUpFormComponent
        light={light}
        code={code}
        mergeToken={route.params?.merge_token}
        disabledSignIn={route.name === AuthRoutes.SignUpOnly}
        onStartLoading={() => viewModel.onStartLoading(SignTabs.SignUp)}
        onEndLoading={() => viewModel.onEndLoading(SignTabs.SignUp)}
      />
    ),
  };
  const single = { [AuthRoutes.SignInOnly]: signIn, [AuthRoutes.SignUpOnly]: signUp }[route.name];
  const extraScroll = (field: FocusedField | undefined) => (field ? roomBelow[form] : 0);
  return (
    <AuthShellView size="sm" shellContentStyle={style.shellContainer} scrollViewProps={{ extraScroll }}>
      <View style={style.content}>
        <TabsPanelView
          stayAlive
          fullWidthTab
          tabContainerStyle={styles.form}
          light={light}
          navigationTabs={single ? [single] : [signIn, signUp]}
          defaultViewTag={form}
          viewChange={({ tag }) => {
            Keyboard.dismiss();
            viewModel.onTabChange(tag as SignTab);
          }}
        />
      </View>
    </AuthShellView>
  );
}

const styles = StyleSheet.create({ form: { paddingTop: 25 } });
