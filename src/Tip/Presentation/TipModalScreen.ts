import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { lateScreens } from './lateScreens';
import { TipRoutes } from './TipRoutes';

/** For the navigators from which a tip is opened: it lies over the booking, and draws the tip's screens in its own. */
export const TipModalScreen: ScreenDefinition = {
  name: TipRoutes.TipModal,
  getComponent: () => lateScreens('TipModalScreenComponent'),
};
