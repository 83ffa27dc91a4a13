import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { TipComponent } from './Presentation/hostViews';
import { TipConfig } from './TipConfig';
import { TipProviderFactory } from './TipProviderFactory';
import type { TipPayload } from './types';

export const LIB_VERSION = '1.4.3';

export const TipModuleComponentFactory = {
  version: LIB_VERSION,

  /** Registers the module, whose provider is built when one of its classes is first needed. */
  create(options: ModuleOptions<TipPayload> = {}): typeof TipComponent {
    Application.update(TipConfig.moduleName, options);
    const factory = () => TipProviderFactory.create(options.payload);
    Application.providers.setProvider(TipConfig.provider, { factory });
    return TipComponent;
  },
};
