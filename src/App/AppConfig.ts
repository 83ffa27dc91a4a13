import type { ModuleConfig } from '#/Core/Frame/Application/types';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';

/** The shell has a provider of its own, but shares payload, texts, pictures and events with the core. */
export const AppConfig = {
  provider: { description: 'AppProvider' },
  moduleName: CoreConfig.moduleName,
} satisfies ModuleConfig;
