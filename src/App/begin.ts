import { Application } from '../Core/Frame/Application/Application';
import type { Token } from '../Core/Frame/Container/types';
import { IApplicationRepositoryType } from '../Core/Frame/Contracts/application';
import { IConfigurationRepositoryType, type ConfigurationTree } from '../Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType } from '../Core/Frame/Contracts/localization';
import type { APIError } from '../Core/Frame/Contracts/server';
import { IProfileRepositoryType } from '../Core/Frame/Contracts/session';
import { CoreConfig } from '../Core/Frame/State/CoreConfig';
import { CoreConstants } from '../Core/Frame/State/CoreConstants';
import { StateMap } from '../Core/Frame/State/StateMap';
import { APPLICATION_TOKEN, API_URL } from '../Platform/environment';
import { files } from '../Platform/files';

const defaults: ConfigurationTree = {
  brand_name: 'Lumet',
  application: {
    settings: { api_url: API_URL, application_token: APPLICATION_TOKEN, api_version: 'v2.3', namespace: 'client' },
  },
};

export function core<T>(token: Token<T>): T {
  return Application.providers.getProvider(CoreConfig.provider)!.resolveSync(token)!;
}

/** Shows what the device remembers at once, then what the server says. Fails when the server can't be asked. */
export async function begin(): Promise<void> {
  await files.prepare();
  Application.updateState({ [StateMap.configuration]: defaults });
  await core(IApplicationRepositoryType).preloadCache();

  const configuration = core(IConfigurationRepositoryType);
  const localization = core(ILocalizationRepositoryType);
  const profiles = core(IProfileRepositoryType);
  localization.setLanguage(await localization.getStorageLanguage());
  profiles.setProfileKeyword((await profiles.getProfileFromStorage()) ?? '');

  configuration.setDefaultConfiguration();
  const remembered = configuration.getCachedConfiguration();
  if (remembered) configuration.setConfiguration(remembered);

  await configuration.loadConfiguration().catch((error: APIError) => {
    // Otherwise the business has given up the region that the customer had chosen.
    if (error.code !== CoreConstants.errors.invalid_profile) throw error;
    profiles.resetProfile();
    return configuration.loadConfiguration();
  });
  const chosen = localization.getLanguages().value.find(({ selected }) => selected);
  if (localization.getLanguage().value === '' && chosen) localization.setLanguage(chosen.code);
}
