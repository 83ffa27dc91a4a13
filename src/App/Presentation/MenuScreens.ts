import { AccountScreens } from '#/Account';
import { BookingScreens } from '#/Book';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { MediaLibraryScreens } from '#/MediaLibrary';
import { AppRoutes } from './AppRoutes';
import { ClassEventScreen } from './ClassEvents/ClassEventScreen';
import { BuildInformationScreenComponent } from './Information/BuildInformationScreenComponent';
import { LanguagesScreenComponent } from './Information/LanguagesScreenComponent';
import { LegalScreens } from './Information/LegalScreens';
import { RegionsScreenView } from './Information/RegionsScreenView';
import { MoreScreenComponent } from './More/MoreScreenComponent';
import { LinkedPageScreen } from './Templates/LinkedPageScreen';

/** What opens beside the menu, besides the pages that stand in it. A studio without any begins on the first. */
export const MenuScreens: readonly ScreenDefinition[] = [
  { name: AppRoutes.More, getComponent: () => MoreScreenComponent },
  LinkedPageScreen,
  ClassEventScreen,
  { name: AppRoutes.BuildInformation, getComponent: () => BuildInformationScreenComponent },
  ...LegalScreens,
  { name: AppRoutes.Regions, getComponent: () => RegionsScreenView },
  { name: AppRoutes.Languages, getComponent: () => LanguagesScreenComponent },
  ...AccountScreens,
  ...BookingScreens,
  ...MediaLibraryScreens,
];
