import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { MediaLibraryConfig } from './MediaLibraryConfig';
import { MediaLibraryProviderFactory } from './MediaLibraryProviderFactory';
import { mediaViews } from './Presentation/hostViews';
import type { MediaLibraryPayload } from './types';

export const MediaLibraryModuleComponentFactory = {
  version: '1.9.11',

  /** Registers the module, whose provider is built when one of its classes is first needed. */
  create(options: ModuleOptions<MediaLibraryPayload> = {}): typeof mediaViews {
    const { payload } = options;
    Application.update(MediaLibraryConfig.moduleName, options);
    const factory = () => MediaLibraryProviderFactory.create(payload);
    Application.providers.setProvider(MediaLibraryConfig.provider, { factory });
    return mediaViews;
  },
};
