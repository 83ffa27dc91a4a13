import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { AuthConfig } from '../AuthConfig';
import { AuthRoutes } from './AuthRoutes';
import { loadScreens } from './loadScreens';
import { SplashScreenView } from './Welcome/SplashScreenView';

const view = lateViews(AuthConfig, loadScreens);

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
  getComponent: () => view('SignScreenComponent'),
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
  { name: AuthRoutes.RecoverPassword, getComponent: () => view('RecoverPasswordScreenComponent') },
  { name: AuthRoutes.ClaimAccount, getComponent: () => view('ClaimAccountScreenComponent'), options: modal },
  { name: AuthRoutes.ClaimAccountInfo, getComponent: () => view('ClaimAccountInfoScreenComponent'), options: modal },
  {
    name: AuthRoutes.RequestAutoLoginToken,
    getComponent: () => view('RequestAutoLoginTokenScreenComponent'),
    options: modal,
  },
  { name: AuthRoutes.ResetPassword, getComponent: () => view('ResetPasswordScreenComponent'), options: modal },
  landing(AuthRoutes.GoogleLogin),
  landing(AuthRoutes.FacebookLogin),
  landing(AuthRoutes.AppleLogin),
  landing(AuthRoutes.OAuthLogin),
];
