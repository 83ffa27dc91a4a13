import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { lateScreens } from './lateScreens';
import { listTipScreens } from './listTipScreens';
import { TipRoutes } from './TipRoutes';

export const TipScreens: readonly ScreenDefinition[] = listTipScreens(lateScreens);

/** For the navigators from which a tip is opened: it lies over the booking, and draws the screens above in its own. */
export const TipModalScreen: ScreenDefinition = {
  name: TipRoutes.TipModal,
  getComponent: () => lateScreens('TipModalScreenComponent'),
};
