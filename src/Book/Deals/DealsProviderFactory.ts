import { Application } from '#/Core/Frame/Application/Application';
import type { Provider } from '#/Core/Frame/Container/Provider';
import { DealsConfig } from './DealsConfig';

/** The module has no classes of its own: its views ask those of the core. */
export const DealsProviderFactory = {
  create: (): Provider => Application.createProvider(DealsConfig.provider),
};
