import { Application } from '../Core/Frame/Application/Application';
import type { Provider } from '../Core/Frame/Container/Provider';
import type { ProxyReference } from '../Core/Frame/Container/types';
import { AppConfig } from './AppConfig';

/** Fills the shell's provider. `contracts` are what its classes ask of other modules. */
export const AppProviderFactory = {
  create(contracts: readonly ProxyReference[] = []): Provider {
    const provider = Application.createProvider(AppConfig.provider);
    bindRepositories(provider);
    bindUseCases(provider);
    bindViewModels(provider);
    bindServices(provider);
    for (const contract of contracts) provider.bind(contract.type).withProxy(contract);
    provider.forceUseSyncResolve();
    return provider;
  },
};

function bindRepositories(_provider: Provider): void {}

function bindUseCases(_provider: Provider): void {}

function bindViewModels(_provider: Provider): void {}

function bindServices(_provider: Provider): void {}
