import type { ModuleConfig } from '#/Core/Frame/Application/types';

export const MediaLibraryConfig = {
  provider: { description: 'MediaLibraryProvider' },
  moduleName: 'media_library',
} satisfies ModuleConfig;
