/*
 * Gathers the screens of the sign-in and the classes behind them, so that they can be loaded
 * together and apart from the rest. `views` gives the screen components by name, and `bind` ties
 * the tokens that views and classes ask for to their implementations. The two belong together: a
 * component bound with a view model's token can be drawn only when that token has a binding. A new
 * screen therefore needs its entry in `views` as well as bindings for its view model and the use
 * cases behind it.
 */
import type { Provider } from '#/Core/Frame/Container/Provider';
import {
  ClaimAccountUseCase,
  RequestAutoLoginTokenUseCase,
  ResetPasswordUseCase,
} from '../Domain/Recovery/mailRequestUseCases';
import {
  NavigateToClaimAccountInfoUseCase,
  NavigateToClaimAccountUseCase,
} from '../Domain/Recovery/navigationUseCases';
import { RecoverPasswordUseCase } from '../Domain/Recovery/RecoverPasswordUseCase';
import { GetCanClaimAccountUseCase } from '../Domain/Settings/GetCanClaimAccountUseCase';
import { GetHasEmailAuthUseCase } from '../Domain/Settings/GetHasEmailAuthUseCase';
import { GetSocialProvidersUseCase } from '../Domain/Settings/GetSocialProvidersUseCase';
import { GetCountryCodeUseCase } from '../Domain/SignUp/GetCountryCodeUseCase';
import { GetRegisterInfoUseCase } from '../Domain/SignUp/GetRegisterInfoUseCase';
import {
  IClaimAccountUseCaseType,
  IGetCanClaimAccountUseCaseType,
  IGetCountryCodeUseCaseType,
  IGetHasEmailAuthUseCaseType,
  IGetRegisterInfoUseCaseType,
  IGetSocialProvidersUseCaseType,
  IGetWelcomeInteractionsUseCaseType,
  ILoadRegionUseCaseType,
  INavigateToClaimAccountInfoUseCaseType,
  INavigateToClaimAccountUseCaseType,
  IRecoverPasswordUseCaseType,
  IRequestAutoLoginTokenUseCaseType,
  IResetPasswordUseCaseType,
} from '../Domain/types';
import { GetWelcomeInteractionsUseCase } from '../Domain/Welcome/GetWelcomeInteractionsUseCase';
import { LoadRegionUseCase } from '../Domain/Welcome/LoadRegionUseCase';
import { ClaimAccountInfoButtonComponentViewModel } from './ClaimAccount/ClaimAccountInfoButtonComponentViewModel';
import { ClaimAccountInfoScreenComponent } from './ClaimAccount/ClaimAccountInfoScreenComponent';
import { ClaimAccountInfoScreenViewModel } from './ClaimAccount/ClaimAccountInfoScreenViewModel';
import {
  IClaimAccountInfoButtonComponentViewModelType,
  IClaimAccountInfoScreenComponentViewModelType,
} from './ClaimAccount/types';
import { SocialProvidersComponentViewModel } from './Providers/SocialProvidersComponentViewModel';
import { ISocialProvidersComponentViewModelType } from './Providers/types';
import {
  ClaimAccountScreenComponent,
  RequestAutoLoginTokenScreenComponent,
  ResetPasswordScreenComponent,
} from './Recovery/mailRequestScreens';
import {
  ClaimAccountScreenViewModel,
  RequestAutoLoginTokenScreenViewModel,
  ResetPasswordScreenComponentViewModel,
} from './Recovery/mailRequestViewModels';
import { RecoverPasswordScreenComponent } from './Recovery/RecoverPasswordScreenComponent';
import { RecoverPasswordScreenViewModel } from './Recovery/RecoverPasswordScreenViewModel';
import {
  IClaimAccountScreenViewModelType,
  IRecoverPasswordScreenViewModelType,
  IRequestAutoLoginTokenScreenViewModelType,
  IResetPasswordScreenComponentViewModelType,
} from './Recovery/types';
import { SignScreenComponent } from './Sign/SignScreenComponent';
import { SignScreenViewModel } from './Sign/SignScreenViewModel';
import { ISignScreenViewModelType } from './Sign/types';
import { SignInFormComponentViewModel } from './SignIn/SignInFormComponentViewModel';
import { ISignInFormComponentViewModelType } from './SignIn/types';
import { SignUpFormComponentViewModel } from './SignUp/SignUpFormComponentViewModel';
import { ISignUpFormComponentViewModelType } from './SignUp/types';
import { IWelcomeScreenViewModelType } from './Welcome/types';
import { WelcomeScreenViewModel } from './Welcome/WelcomeScreenViewModel';

// The part of the sign-in that customers who are signed in don't need.

export const views = {
  // The entries are functions that return a component, not components themselves: whoever reads
  // this table has to call them first. The key is the name by which a screen is found, so renaming
  // one affects its users too.
  SignScreenComponent: () => SignScreenComponent,
  RecoverPasswordScreenComponent: () => RecoverPasswordScreenComponent,
  ClaimAccountScreenComponent: () => ClaimAccountScreenComponent,
  ClaimAccountInfoScreenComponent: () => ClaimAccountInfoScreenComponent,
  RequestAutoLoginTokenScreenComponent: () => RequestAutoLoginTokenScreenComponent,
  ResetPasswordScreenComponent: () => ResetPasswordScreenComponent,
};

/**
 * Has to run on a provider before the screens above are drawn from it. Each token is bound once
 * here, to a function that returns the class and not to an instance. The background's token is not
 * among them; the splash view draws that background as well.
 */
export function bind(provider: Provider): void {
  provider.bind(IGetHasEmailAuthUseCaseType).with(() => GetHasEmailAuthUseCase);
  provider.bind(IGetCanClaimAccountUseCaseType).with(() => GetCanClaimAccountUseCase);
  provider.bind(INavigateToClaimAccountUseCaseType).with(() => NavigateToClaimAccountUseCase);
  provider.bind(INavigateToClaimAccountInfoUseCaseType).with(() => NavigateToClaimAccountInfoUseCase);
  // Belongs to a button and not to a screen, so `views` has no entry that matches it.
  provider.bind(IClaimAccountInfoButtonComponentViewModelType).with(() => ClaimAccountInfoButtonComponentViewModel);
  provider.bind(ISignScreenViewModelType).with(() => SignScreenViewModel);
  provider.bind(ISignInFormComponentViewModelType).with(() => SignInFormComponentViewModel);
  // `WelcomeScreenViewModel` observes its result for as long as the screen is in use; an empty
  // list leaves the standard buttons for sign-up and sign-in.
  provider.bind(IGetWelcomeInteractionsUseCaseType).with(() => GetWelcomeInteractionsUseCase);
  // Runs when a first region is chosen on the welcome screen. The view model waits for it before
  // it shows the buttons, and shows them even if it fails.
  provider.bind(ILoadRegionUseCaseType).with(() => LoadRegionUseCase);
  // Of its six dependencies, three are bound in this function: the welcome interactions, the
  // region's loading and the social providers. The coordinator and the two use cases for profiles
  // must be bound elsewhere before this one is resolved.
  provider.bind(IWelcomeScreenViewModelType).with(() => WelcomeScreenViewModel);
  // The welcome screen needs this binding too: its view model starts the use case when it is built
  // and ignores the result.
  provider.bind(IGetSocialProvidersUseCaseType).with(() => GetSocialProvidersUseCase);
  provider.bind(ISocialProvidersComponentViewModelType).with(() => SocialProvidersComponentViewModel);
  provider.bind(IGetCountryCodeUseCaseType).with(() => GetCountryCodeUseCase);
  provider.bind(IGetRegisterInfoUseCaseType).with(() => GetRegisterInfoUseCase);
  provider.bind(ISignUpFormComponentViewModelType).with(() => SignUpFormComponentViewModel);
  // The token speaks of a "ScreenComponentViewModel" and the class of a "ScreenViewModel". They
  // are a pair all the same; searching for one name doesn't find the other.
  provider.bind(IClaimAccountInfoScreenComponentViewModelType).with(() => ClaimAccountInfoScreenViewModel);
  provider.bind(IClaimAccountUseCaseType).with(() => ClaimAccountUseCase);
  provider.bind(IClaimAccountScreenViewModelType).with(() => ClaimAccountScreenViewModel);
  provider.bind(IResetPasswordUseCaseType).with(() => ResetPasswordUseCase);
  // Here token and class both say "ScreenComponentViewModel", unlike the bindings for claiming an
  // account and for the automatic login around it.
  provider.bind(IResetPasswordScreenComponentViewModelType).with(() => ResetPasswordScreenComponentViewModel);
  provider.bind(IRequestAutoLoginTokenUseCaseType).with(() => RequestAutoLoginTokenUseCase);
  provider.bind(IRequestAutoLoginTokenScreenViewModelType).with(() => RequestAutoLoginTokenScreenViewModel);
  provider.bind(IRecoverPasswordUseCaseType).with(() => RecoverPasswordUseCase);
  provider.bind(IRecoverPasswordScreenViewModelType).with(() => RecoverPasswordScreenViewModel);
}
