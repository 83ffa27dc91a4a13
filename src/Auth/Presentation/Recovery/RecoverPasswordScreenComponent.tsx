/*
 * Lets a customer who followed a recovery link choose a new password. The token comes from the
 * route, while the typed passwords, progress and errors live in the view model: fields report
 * changes to it, and the screen redraws from viewData. Without a token the form gives way to a
 * notice and a button to sign in. Once isChanged is set, OutcomeView fades from the form to the
 * confirmation, which leads to the sign-in as well.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { AuthConfig } from '#/Auth/AuthConfig';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { TertiaryButtonView } from '#/Core/Presentation/Components/Buttons/TertiaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { useFieldOrder } from '#/Core/Presentation/Components/Fields/useFieldOrder';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { H4View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { AuthShellView } from '../Welcome/AuthShellView';
import { BackgroundComponent } from '../Welcome/BackgroundComponent';
import { getBadgeSize, OutcomeView } from './OutcomeView';
import { IRecoverPasswordScreenViewModelType, type IRecoverPasswordScreenViewModel } from './types';

/**
 * Where media.sm matches, the logo is 75 high and the badge 72 across; elsewhere they are 60 and
 * 120. Without a match the spread adds nothing, so the height before it stands, and the spread
 * must stay last to win.
 */
const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  badgeSize: getBadgeSize(media),
  content: { justifyContent: 'center' } as ViewStyle,
  password: { marginBottom: 8 } as ViewStyle,
  confirmation: { marginBottom: 15 } as ViewStyle,
  text: { textAlign: 'center' } as TextStyle,
  logo: { width: '100%', height: 60, marginTop: 30, ...media.sm({ height: 75 }) } as ViewStyle,
  /** "light" for businesses that have a dark ground here. */
  theme: {} as { color?: string },
});

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  /**
   * Both parts are optional because a link can arrive cut short. A missing token and an empty one
   * are treated alike below.
   */
  route: { params?: { token?: string } };
  viewModel: IRecoverPasswordScreenViewModel;
}

const { recoveryPasswordScreen } = AuthConfiguration.ComponentNames;

/** What a mailed link opens: a new password for the account. It is the only screen then, so it always leads on. */
export const RecoverPasswordScreenComponent = authView(recoveryPasswordScreen, getStyle, {
  viewModel: IRecoverPasswordScreenViewModelType,
})(({ navigation, route, viewModel, style, assets, localization }: Props) => {
  const token = route.params?.token;
  const { email, password, confirm_password, loading, error, isChanged, isRefused } = viewModel.viewData;
  const { background_url, horizontal_logo_url } = assets.images ?? {};
  // A background picture counts as dark ground even if the theme doesn't say so. The result is
  // true or undefined, never false: with neither a light theme nor a picture, the prop is left as
  // if it had not been given.
  const light = style.theme.color === 'light' || !!background_url || undefined;

  // The first text that isn't empty wins, so a business's own title goes before the general
  // wording, and the English one comes last.
  const title: string = localization.title || localization.reset_your_password || 'Reset your password';
  const success = localization.success_title || 'you have successfully reset your password!';
  const changed = [email, success].filter(Boolean).join(', ');
  // Spread into three buttons: below the confirmation, under a form that was refused, and beside
  // the notice of an incomplete link. A change here reaches all of them.
  const signIn = {
    light,
    text: localization.sign_in || 'Sign in',
    onPress: () => void viewModel.onSignIn(),
  };
  // The token is certain to be there, as the last field and the button, which alone use submit,
  // are drawn only in the branch that has one. The returned value is dropped, so the outcome shows
  // itself only through viewData.
  const submit = () => void viewModel.onSubmit(token!);
  // Called before the token is looked at, so the order of hooks is the same with and without one.
  // The numbers given to getOrderProps follow the fields from top to bottom, and the last field
  // also gets submit.
  const { getOrderProps } = useFieldOrder();

  // onErrorDismiss, onPassword and onConfirmPassword are handed over as bare functions, so the
  // view model must provide them in a form that works without `this`; onSignIn and onSubmit are
  // called on the view model itself. The logo stands among OutcomeView's children, and so leaves
  // together with the form.
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={AuthConfig.moduleName}
      componentName={recoveryPasswordScreen}
      hideHeader
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      <BackgroundComponent disabledVideo />
      <AuthShellView size="sm" shellContentStyle={style.content}>
        <OutcomeView
          isDone={isChanged}
          duration={100}
          badgeSize={style.badgeSize}
          announcement={changed}
          outcome={
            <>
              <ParagraphView role="heading" aria-level={1} light={light} textStyle={style.text}>
                {changed}
              </ParagraphView>
              <PrimaryButtonView {...signIn} wrapperStyle={styles.wide} />
            </>
          }
        >
          <H4View aria-level={1} light={light} textStyle={style.text}>
            {title}
          </H4View>
          {token ? (
            <>
              <InputView
                label={localization.new_password || 'New password'}
                value={password}
                {...secret}
                {...getOrderProps(0)}
                containerStyle={style.password}
                onChangeText={viewModel.onPassword}
              />
              <InputView
                label={localization.confirm_password || 'Confirm password'}
                value={confirm_password}
                {...secret}
                {...getOrderProps(1, submit)}
                containerStyle={style.confirmation}
                onChangeText={viewModel.onConfirmPassword}
              />
              <PrimaryButtonView
                light={light}
                text={localization.reset_password || 'Reset password'}
                onPress={submit}
              />
              {isRefused && <TertiaryButtonView {...signIn} />}
            </>
          ) : (
            <>
              <ParagraphView light={light} textStyle={style.text}>
                {localization.incomplete_link ||
                  'This link is not complete. Please open it from the email again, or ask for a new one where you sign in.'}
              </ParagraphView>
              <PrimaryButtonView {...signIn} />
            </>
          )}
          {!!horizontal_logo_url && (
            <AnimatedImageView
              image={horizontal_logo_url}
              resizeMode="contain"
              removeSkeleton
              containerStyle={style.logo}
            />
          )}
        </OutcomeView>
      </AuthShellView>
    </BaseScreenComponent>
  );
});

/** Lets password managers suggest a new password, and keep it. */
const secret = { secureTextEntry: true, textContentType: 'newPassword', autoComplete: 'new-password' } as const;

/**
 * It may stand below the component, as may secret, because both are read only while drawing, when
 * the module has already run to its end.
 */
const styles = { wide: { width: '100%' } as ViewStyle };
