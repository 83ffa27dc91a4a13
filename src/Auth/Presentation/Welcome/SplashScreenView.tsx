import { useIsUncovered } from '#/Platform/Display/splash';
import { SplashView } from './SplashView';

/**
 * What the application begins with. Until the first menu is there it mostly lies behind the platform's own splash
 * screen: it is drawn only when it can be seen, since the start has no time to spare.
 */
export const SplashScreenView = () => useIsUncovered() && <SplashView />;
