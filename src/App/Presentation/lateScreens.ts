import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { AppConfig } from '../AppConfig';
import { loadScreens } from './loadScreens';

/** Screens that few customers open, and none at the start. */
export const lateScreens = lateViews(AppConfig, loadScreens);
