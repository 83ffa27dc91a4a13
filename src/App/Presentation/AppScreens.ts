import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { EmptyScreenView } from '#/Core/Presentation/Navigation/Navigator/EmptyScreenView';
import { AppRoutes } from './AppRoutes';
import { LegalScreens } from './Information/LegalScreens';
import { MenuStackScreenView } from './Menu/MenuStackScreenView';
import { RateScreenComponent } from './Rate/RateScreenComponent';
import { TemplateScreenView } from './Templates/TemplateScreenView';

/** What covers the whole window. The first one lies behind the splash screen. */
export const AppScreens: readonly ScreenDefinition[] = [
  { name: CoreRoutes.empty, getComponent: () => EmptyScreenView },
  { name: AppRoutes.Menu, getComponent: () => TemplateScreenView },
  { name: AppRoutes.Rate, getComponent: () => RateScreenComponent },
  { name: AppRoutes.App, getComponent: () => MenuStackScreenView },
  ...LegalScreens,
];
