import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { AppRoutes } from '../AppRoutes';
import { TemplateScreenView } from './TemplateScreenView';

/** For the pages that only links lead to. One can link to the next: each is a step of its own on the way back. */
export const LinkedPageScreen: ScreenDefinition = {
  name: AppRoutes.Menu,
  getComponent: () => TemplateScreenView,
  getId: ({ params }) => params && String(params.id),
};
