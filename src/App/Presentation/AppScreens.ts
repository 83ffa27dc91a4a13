import { AuthScreens } from '#/Auth';
import { BookingScreens } from '#/Book';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { MembershipScreens } from '#/Membership';
import { TipModalScreen } from '#/Tip';
import { AppRoutes } from './AppRoutes';
import { LegalScreens } from './Information/LegalScreens';
import { IntroScreenComponent } from './Intro/IntroScreenComponent';
import { lateScreens } from './lateScreens';
import { MenuStackScreenView } from './Menu/MenuStackScreenView';
import { LinkedPageScreen } from './Templates/LinkedPageScreen';

/** What covers the whole window. It begins with the first one. */
export const AppScreens: readonly ScreenDefinition[] = [
  ...AuthScreens,
  LinkedPageScreen,
  { name: AppRoutes.Intro, getComponent: () => IntroScreenComponent },
  { name: AppRoutes.Rate, getComponent: () => lateScreens('RateScreenComponent') },
  { name: AppRoutes.App, getComponent: () => MenuStackScreenView },
  ...LegalScreens,
  // A booking can be a step of the start, before there is a menu.
  ...BookingScreens,
  TipModalScreen,
  ...MembershipScreens,
];
