import { useIsUncovered } from '#/Platform/splash';
import { SplashView } from './SplashView';

/**
 * What the application begins with. It mostly lies behind the platform's own splash screen until the first menu is
 * there, and that has no time to wait for it.
 */
export const SplashScreenView = () => useIsUncovered() && <SplashView />;
