import { bindViews } from '#/Core/Frame/Binding/bindViews';
import { BookConfig } from '../BookConfig';
import type { BookConfiguration } from './BookConfiguration';

/** Binds a view of the booking, as `kitView` does for the kit. */
export const bookView = bindViews<typeof BookConfiguration.ComponentNames>(BookConfig);
