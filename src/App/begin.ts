import { CoreModuleFactory } from '../Core';
import { Application } from '../Core/Frame/Application/Application';
import type { Token } from '../Core/Frame/Container/types';
import type { ConfigurationTree } from '../Core/Frame/Contracts/configuration';
import { IInitApplicationUseCaseType } from '../Core/Frame/Contracts/startUp';
import { CoreConfig } from '../Core/Frame/State/CoreConfig';
import { StateMap } from '../Core/Frame/State/StateMap';
import { APPLICATION_TOKEN, API_URL } from '../Platform/environment';

const defaults: ConfigurationTree = {
  brand_name: 'Lumet',
  application: {
    settings: { api_url: API_URL, application_token: APPLICATION_TOKEN, api_version: 'v2.3', namespace: 'client' },
  },
};

export function core<T>(token: Token<T>): T {
  return Application.providers.getProvider(CoreConfig.provider)!.resolveSync(token)!;
}

/** Shows what the device remembers at once, then what the server says. */
export async function begin(): Promise<void> {
  // The application starts the core by itself, for it knows the fonts and the order of its own steps.
  CoreModuleFactory.create({ state: { [StateMap.configuration]: defaults }, payload: { disable_auto_init: true } });
  await core(IInitApplicationUseCaseType).execute({ analytics: true });
}
