import { bindViews } from '#/Core/Frame/Binding/bindViews';
import { AccountConfig } from '../AccountConfig';
import type { AccountConfiguration } from './AccountConfiguration';

/** Binds a view of the account, as `kitView` does for the kit. */
export const accountView = bindViews<typeof AccountConfiguration.ComponentNames>(AccountConfig);
