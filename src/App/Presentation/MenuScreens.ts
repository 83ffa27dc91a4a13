import type { ScreenDefinition } from '../../Core/Frame/Navigation/types';
import { AppRoutes } from './AppRoutes';
import { TemplateScreenView } from './Templates/TemplateScreenView';

/** What opens beside the menu, besides the pages that stand in it. */
export const MenuScreens: readonly ScreenDefinition[] = [
  { name: AppRoutes.Menu, getComponent: () => TemplateScreenView },
];
