/*
 * Lists the screens of the sign-in as pairs of a route name and a function that returns the
 * component, most of them with options. The helper for providers gives their return routes the
 * splash view, and the helper for sign routes gives them one shared component. Except for the
 * splash view, which is imported directly, components are looked up through `lateScreens`, and
 * only when `getComponent` is called.
 */
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { AuthRoutes } from './AuthRoutes';
import { lateScreens } from './lateScreens';
import { SplashScreenView } from './Welcome/SplashScreenView';

/** Where a provider's own sign-in may come back to. */
const landing = (name: string): ScreenDefinition => ({
  name,
  getComponent: () => SplashScreenView,
  options: { headerShown: false, animation: 'fade' },
});

/**
 * `as const` keeps the type of `presentation` at the literal 'modal'; without it the type would
 * widen to string.
 */
const modal = { presentation: 'modal' } as const;

/** The swipe back would close the sign screen without an answer to what has asked for the sign-in. */
const sign = (name: string, options: ScreenDefinition['options']): ScreenDefinition => ({
  name,
  // One component serves the four sign routes, which differ here in name and options only. The
  // caller's options are spread last, so they would win over `gestureEnabled: false` if they named
  // it.
  getComponent: () => lateScreens('SignScreenComponent'),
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
  { name: AuthRoutes.RecoverPassword, getComponent: () => lateScreens('RecoverPasswordScreenComponent') },
  { name: AuthRoutes.ClaimAccount, getComponent: () => lateScreens('ClaimAccountScreenComponent'), options: modal },
  {
    name: AuthRoutes.ClaimAccountInfo,
    getComponent: () => lateScreens('ClaimAccountInfoScreenComponent'),
    options: modal,
  },
  {
    name: AuthRoutes.RequestAutoLoginToken,
    getComponent: () => lateScreens('RequestAutoLoginTokenScreenComponent'),
    options: modal,
  },
  { name: AuthRoutes.ResetPassword, getComponent: () => lateScreens('ResetPasswordScreenComponent'), options: modal },
  landing(AuthRoutes.GoogleLogin),
  landing(AuthRoutes.FacebookLogin),
  landing(AuthRoutes.AppleLogin),
  landing(AuthRoutes.OAuthLogin),
];
