import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { AuthRoutes } from './AuthRoutes';
import { SplashScreenView } from './Welcome/SplashScreenView';

/** Where a provider's own sign-in may come back to. */
const landing = (name: string): ScreenDefinition => ({
  name,
  getComponent: () => SplashScreenView,
  options: { headerShown: false, animation: 'fade' },
});

/** Every screen of the sign-in. All of them cover the whole window. */
export const AuthScreens: readonly ScreenDefinition[] = [
  {
    name: AuthRoutes.Splash,
    getComponent: () => SplashScreenView,
    options: { headerShown: false, animation: 'fade', orientation: 'portrait' },
  },
  landing(AuthRoutes.GoogleLogin),
  landing(AuthRoutes.FacebookLogin),
  landing(AuthRoutes.AppleLogin),
  landing(AuthRoutes.OAuthLogin),
];
