import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { AuthRoutes } from './AuthRoutes';
import { ClaimAccountInfoScreenComponent } from './ClaimAccount/ClaimAccountInfoScreenComponent';
import {
  ClaimAccountScreenComponent,
  RequestAutoLoginTokenScreenComponent,
  ResetPasswordScreenComponent,
} from './Recovery/mailRequestScreens';
import { RecoverPasswordScreenComponent } from './Recovery/RecoverPasswordScreenComponent';
import { SplashScreenView } from './Welcome/SplashScreenView';

/** Where a provider's own sign-in may come back to. */
const landing = (name: string): ScreenDefinition => ({
  name,
  getComponent: () => SplashScreenView,
  options: { headerShown: false, animation: 'fade' },
});

const modal = { presentation: 'modal' } as const;

/** Every screen of the sign-in. All of them cover the whole window. */
export const AuthScreens: readonly ScreenDefinition[] = [
  {
    name: AuthRoutes.Splash,
    getComponent: () => SplashScreenView,
    options: { headerShown: false, animation: 'fade', orientation: 'portrait' },
  },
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
