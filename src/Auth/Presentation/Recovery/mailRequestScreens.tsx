import type { TextStyle, ViewStyle } from 'react-native';
import { AuthConfig } from '#/Auth/AuthConfig';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Token } from '#/Core/Frame/Container/types';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { BoldView, H2View, ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ModalScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/ModalScreenView';
import { ShellView } from '#/Core/Presentation/Navigation/ScreenFrame/ShellView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { getClaimAccountTexts, getRequestAutoLoginTokenTexts, getResetPasswordTexts } from './mailRequestTexts';
import { getBadgeSize, OutcomeView } from './OutcomeView';
import {
  IClaimAccountScreenViewModelType,
  IRequestAutoLoginTokenScreenViewModelType,
  IResetPasswordScreenComponentViewModelType,
  type IMailRequestScreenViewModel,
} from './types';

const { claimAccount, resetPassword, requestAutoLoginTokenScreen } = AuthConfiguration.ComponentNames;

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  badgeSize: getBadgeSize(media),
  field: { marginBottom: 15 } as ViewStyle,
  sent: { marginBottom: 5, textAlign: 'center' } as TextStyle,
  email: { marginBottom: 20, textAlign: 'center' } as TextStyle,
  hint: { textAlign: 'center' } as TextStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  viewModel: IMailRequestScreenViewModel;
}

/** Asks for an e-mail address, to which the business then sends a link. */
const createScreen = (
  componentName: typeof claimAccount | typeof resetPassword | typeof requestAutoLoginTokenScreen,
  viewModelType: Token<IMailRequestScreenViewModel>,
  getTexts: typeof getClaimAccountTexts,
) =>
  authView(componentName, getStyle, { viewModel: viewModelType })(
    ({ navigation, viewModel, style, localization }: Props) => {
      const { email, loading, error, isSent } = viewModel.viewData;
      const texts = getTexts(localization);
      const sent: string = localization.success_title || "We've sent an e-mail";
      const submit = () => void viewModel.submit();
      return (
        <ModalScreenView
          navigation={navigation}
          presentation="modal"
          moduleName={AuthConfig.moduleName}
          componentName={componentName}
          loading={loading}
          errorPopUp={error}
          onErrorDismiss={viewModel.onErrorDismiss}
        >
          <ShellView size="sm" scrollViewProps={{ extraHeight: 60 }}>
            <OutcomeView
              isDone={isSent}
              duration={150}
              badgeSize={style.badgeSize}
              announcement={`${sent}. ${texts.success}`}
              outcome={
                <>
                  <ParagraphView role="heading" aria-level={1} textStyle={style.sent}>
                    {sent}
                  </ParagraphView>
                  <BoldView textStyle={style.email}>{email}</BoldView>
                  <SmallView textStyle={style.hint}>{texts.success}</SmallView>
                </>
              }
            >
              <H2View aria-level={1}>{texts.title}</H2View>
              <ParagraphView>{texts.description}</ParagraphView>
              <InputView
                label={localization.email || 'Email'}
                value={email}
                keyboardType="email-address"
                textContentType="emailAddress"
                autoComplete="email"
                returnKeyType="done"
                containerStyle={style.field}
                onChangeText={viewModel.updateEmail}
                onSubmitEditing={submit}
              />
              <PrimaryButtonView text={texts.button} disabled={!email} onPress={submit} />
            </OutcomeView>
          </ShellView>
        </ModalScreenView>
      );
    },
  );

export const ClaimAccountScreenComponent = createScreen(
  claimAccount,
  IClaimAccountScreenViewModelType,
  getClaimAccountTexts,
);

export const ResetPasswordScreenComponent = createScreen(
  resetPassword,
  IResetPasswordScreenComponentViewModelType,
  getResetPasswordTexts,
);

export const RequestAutoLoginTokenScreenComponent = createScreen(
  requestAutoLoginTokenScreen,
  IRequestAutoLoginTokenScreenViewModelType,
  getRequestAutoLoginTokenTexts,
);
