import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { AppRoutes } from '../AppRoutes';
import { lateScreens } from '../lateScreens';

/** One class can link to the next: each is a step of its own on the way back. */
export const ClassEventScreen: ScreenDefinition = {
  name: AppRoutes.ClassEventDetails,
  getComponent: () => lateScreens('ClassEventDetailsScreenComponent'),
  getId: ({ params }) => params && String(params.id),
};
