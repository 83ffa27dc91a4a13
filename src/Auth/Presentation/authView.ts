import { bindViews } from '#/Core/Frame/Binding/bindViews';
import { AuthConfig } from '../AuthConfig';
import type { AuthConfiguration } from './AuthConfiguration';

/** Binds a view of the sign-in, as `kitView` does for the kit. */
export const authView = bindViews<typeof AuthConfiguration.ComponentNames>(AuthConfig);
