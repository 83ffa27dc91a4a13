import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { AuthRoutes } from './AuthRoutes';
import { ClaimAccountInfoScreenComponent } from './ClaimAccount/ClaimAccountInfoScreenComponent';
import {
  ClaimAccountScreenComponent,
  RequestAutoLoginTokenScreenComponent,
  ResetPasswordScreenComponent,
} from './Recovery/mailRequestScreens';
import { RecoverPasswordScreenComponent } from './Recovery/RecoverPasswordScreenComponent';
import { SignScreenComponent } from './Sign/SignScreenComponent';
import { SplashScreenView } from './Welcome/SplashScreenView';

/** Where a provider's own sign-in may come back to. */
const landing = (name: string): ScreenDefinition => ({
  name,
  getComponent: () => SplashScreenView,
  options: { headerShown: false, animation: 'fade' },
});

const modal = { presentation: 'modal' } as const;

/** The swipe back would close it without an answer to what has asked for the sign-in. */
const sign = (name: string, options: ScreenDefinition['options']): ScreenDefinition => ({
  name,
  getComponent: () => SignScreenComponent,
  options: { gestureEnabled: false, ...options },
});

/** Every screen of the sign-in. All of them cover the whole window. */
export const AuthScreens: readonly ScreenDefinition[] = [
  {
    name: AuthRoutes.Splash,
    getComponent: () => SplashScreenView,
    options: { headerShown: false, animation: 'fade', orientation: 'portrait' },
  },
  sign(AuthRoutes.Sign, { animation: 'fade' }),
  sign(AuthRoutes.SignInOnly, { presentation: 'transparentModal', orientation: 'portrait' }),
  sign(AuthRoutes.SignUpOnly, { presentation: 'transparentModal', orientation: 'portrait' }),
  sign(AuthRoutes.SignModal, { presentation: 'transparentModal', orientation: 'portrait' }),
  { name: AuthRoutes.RecoverPassword, getComponent: () => RecoverPasswordScreenComponent },
  { name: AuthRoutes.ClaimAccount, getComponent: () => ClaimAccountScreenComponent, options: modal },
  { name: AuthRoutes.ClaimAccountInfo, getComponent: () => ClaimAccountInfoScreenComponent, options: modal },
  { name: AuthRoutes.RequestAutoLoginToken, getComponent: () => RequestAutoLoginTokenScreenComponent, options: modal },
  { name: AuthRoutes.ResetPassword, getComponent: () => ResetPasswordScreenComponent, options: modal },
  landing(AuthRoutes.GoogleLogin),
  landing(AuthRoutes.FacebookLogin),
  landing(AuthRoutes.AppleLogin),
  landing(AuthRoutes.OAuthLogin),
];
