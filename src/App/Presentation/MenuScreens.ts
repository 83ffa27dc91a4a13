import { AccountScreens } from '#/Account';
import { BookingScreens } from '#/Book';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { MediaLibraryScreens } from '#/MediaLibrary';
import { MembershipRoutes, MembershipScreens } from '#/Membership';
import { TipModalScreen } from '#/Tip';
import { AppRoutes } from './AppRoutes';
import { ClassEventScreen } from './ClassEvents/ClassEventScreen';
import { LegalScreens } from './Information/LegalScreens';
import { lateScreens } from './lateScreens';
import { MoreScreenComponent } from './More/MoreScreenComponent';
import { LinkedPageScreen } from './Templates/LinkedPageScreen';

/** What opens beside the menu, besides the pages that stand in it. A studio without any begins on the first. */
export const MenuScreens: readonly ScreenDefinition[] = [
  { name: AppRoutes.More, getComponent: () => MoreScreenComponent },
  LinkedPageScreen,
  ClassEventScreen,
  { name: AppRoutes.BuildInformation, getComponent: () => lateScreens('BuildInformationScreenComponent') },
  ...LegalScreens,
  { name: AppRoutes.Regions, getComponent: () => lateScreens('RegionsScreenView') },
  { name: AppRoutes.Languages, getComponent: () => lateScreens('LanguagesScreenComponent') },
  ...AccountScreens,
  ...BookingScreens,
  TipModalScreen,
  ...MembershipScreens.filter(({ name }) => name !== MembershipRoutes.MembershipModal),
  ...MediaLibraryScreens,
];
