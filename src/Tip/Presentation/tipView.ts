import { bindViews } from '#/Core/Frame/Binding/bindViews';
import { TipConfig } from '../TipConfig';
import type { TipConfiguration } from './TipConfiguration';

/** Binds a view of the tips, as `kitView` does for the kit. */
export const tipView = bindViews<typeof TipConfiguration.ComponentNames>(TipConfig);
