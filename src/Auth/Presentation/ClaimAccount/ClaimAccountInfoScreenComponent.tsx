/*
 * Lays out the screen that explains the claiming of an account, with one button that goes on and
 * one that leaves. The view model arrives through its token and the texts through `localization`,
 * both by way of `authView`. Presses go straight to the view model, and the component keeps no
 * state of its own.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { AuthConfig } from '#/Auth/AuthConfig';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { SecondaryButtonView } from '#/Core/Presentation/Components/Buttons/SecondaryButtonView';
import { H2View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ModalScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/ModalScreenView';
import { ShellView } from '#/Core/Presentation/Navigation/ScreenFrame/ShellView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { getExplanation } from './getExplanation';
import { IClaimAccountInfoScreenComponentViewModelType, type IClaimAccountInfoScreenViewModel } from './types';

/**
 * With `flexGrow` the description pushes both buttons to the lower end when there is room to
 * spare. The margin of 15 separates the first button from the second.
 */
const style = {
  /** Takes the height that the buttons leave. */
  description: { flexGrow: 1, marginBottom: 0 } as TextStyle,
  button: { marginBottom: 15 } as ViewStyle,
};

interface Props extends BoundProps<typeof style> {
  navigation: ScreenNavigation;
  /**
   * `dismiss` is given to its button without a wrapper, so it has to work without its object as
   * `this`. `claimAccount` is wrapped, because its promise is of no use to the button.
   */
  viewModel: IClaimAccountInfoScreenViewModel;
}

/**
 * The same name registers the view with `authView` and identifies the screen to `ModalScreenView`,
 * so the two cannot drift apart.
 */
const { claimAccountInfo } = AuthConfiguration.ComponentNames;

/** Tells customers who have booked by phone that they have an account already, and leads them to it. */
export const ClaimAccountInfoScreenComponent = authView(claimAccountInfo, style, {
  viewModel: IClaimAccountInfoScreenComponentViewModelType,
})(({ navigation, viewModel, style, localization }: Props) => (
  <ModalScreenView
    navigation={navigation}
    presentation="modal"
    moduleName={AuthConfig.moduleName}
    componentName={claimAccountInfo}
  >
    <ShellView size="sm">
      <H2View aria-level={1}>{localization.title || localization.claim_your_account || 'Claim your account'}</H2View>
      <ParagraphView textStyle={style.description}>{getExplanation(localization)}</ParagraphView>
      <PrimaryButtonView
        text={localization.claim_account || 'Claim account'}
        wrapperStyle={style.button}
        onPress={() => void viewModel.claimAccount()}
      />
      <SecondaryButtonView text={localization.dismiss || 'Dismiss'} onPress={viewModel.dismiss} />
    </ShellView>
  </ModalScreenView>
));
