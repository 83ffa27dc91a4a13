import { bindViews } from '#/Core/Frame/Binding/bindViews';
import { AppConfig } from '../AppConfig';
import type { AppConfiguration } from './AppConfiguration';

/** Binds a view of the shell, as `kitView` does for the kit. */
export const appView = bindViews<typeof AppConfiguration.ComponentNames>(AppConfig);
