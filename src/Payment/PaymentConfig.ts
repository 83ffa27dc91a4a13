import type { ModuleConfig } from '#/Core/Frame/Application/types';

export const PaymentConfig = {
  provider: { description: 'PaymentProvider' },
  moduleName: 'payment',
} satisfies ModuleConfig;
