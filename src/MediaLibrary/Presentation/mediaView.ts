import { bindViews } from '#/Core/Frame/Binding/bindViews';
import { MediaLibraryConfig } from '../MediaLibraryConfig';
import type { MediaLibraryConfiguration } from './MediaLibraryConfiguration';

/** Binds a view of the media library, as `kitView` does for the kit. */
export const mediaView = bindViews<typeof MediaLibraryConfiguration.ComponentNames>(MediaLibraryConfig);
