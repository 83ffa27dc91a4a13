import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { MembershipConfig } from './MembershipConfig';
import { MembershipProviderFactory } from './MembershipProviderFactory';
import { MembershipComponent } from './Presentation/hostViews';
import type { MembershipPayload } from './types';

export const MembershipModuleComponentFactory = {
  version: '1.4.1',

  /** Registers the module, whose provider is built when one of its classes is first needed. */
  create(options: ModuleOptions<Partial<MembershipPayload>> = {}): typeof MembershipComponent {
    const { payload } = options;
    Application.update(MembershipConfig.moduleName, options);
    const factory = () => MembershipProviderFactory.create(payload);
    Application.providers.setProvider(MembershipConfig.provider, { factory });
    return MembershipComponent;
  },
};
