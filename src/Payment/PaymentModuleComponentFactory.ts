import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleOptions } from '#/Core/Frame/Application/types';
import { PaymentConfig } from './PaymentConfig';
import { PaymentProviderFactory } from './PaymentProviderFactory';
import { PaymentsComponent } from './Presentation/hostViews';
import type { PaymentPayload } from './types';

export const LIB_VERSION = '1.5.1';

export const PaymentModuleComponentFactory = {
  version: LIB_VERSION,

  /** Registers the module, whose provider is built when one of its classes is first needed. */
  create(options: ModuleOptions<PaymentPayload> = {}): typeof PaymentsComponent {
    Application.update(PaymentConfig.moduleName, options);
    Application.providers.setProvider(PaymentConfig.provider, { factory: () => PaymentProviderFactory.create() });
    return PaymentsComponent;
  },
};
