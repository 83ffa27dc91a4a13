// A browser runs this first, while the other scripts are still on their way: `metro.config.js` puts it, and what it
// imports, into a small script of its own. It sends the requests with which every start begins, each as soon as the one
// before allows it, and the application takes over their answers. It must import little.
import { userRequest } from '#/Account/types';
import type { MenuOption } from '#/App/Data/types';
import { configurationRequest } from '#/Core/Data/Configuration/configurationRequest';
import { canBeHeader } from '#/Core/Data/Server/canBeHeader';
import { ConnectionSettings } from '#/Core/Data/Server/ConnectionSettings';
import { askEarly } from '#/Core/Data/Server/earlyAnswers';
import { isFailure } from '#/Core/Data/Server/exchange';
import { describeDevice } from '#/Core/Data/UserApplication/describeDevice';
import type { ConfigurationTree, Language } from '#/Core/Frame/Contracts/configuration';
import type { APIRequest } from '#/Core/Frame/Contracts/server';
import type { Profile } from '#/Core/Frame/Contracts/session';
import { isOnline } from '#/Core/Frame/Helpers/isOnline';
import { hasRegions } from '#/Core/Frame/StartUp/hasRegions';
import { StorageMap } from '#/Core/Frame/State/StorageMap';
import { isOAuthReturn } from '#/Platform/SignIn/oauth';
import { keyValueStorage } from '#/Platform/Storage/keyValueStorage';
import { secureStore } from '#/Platform/Storage/secureStore';
import { completeParameters, type StartParameters } from './getStartRecord';
import { isDevelopmentPage } from './isDevelopmentPage';

interface StartRecord {
  payload: { disable_fetch_configuration?: unknown };
  state: StartState;
}

interface StartState {
  sid?: string;
  last_sid?: string;
  profile_keyword?: string;
  language?: string;
  device?: string;
  application_build?: number;
  bundle_build?: number;
  configuration: ConfigurationTree;
}

const connection = new ConnectionSettings();

/** Nothing after a failure: the application asks by itself then, and tells what is wrong. */
async function ask<Data>(request: APIRequest): Promise<Data | undefined> {
  const answer = await askEarly(connection.createRequest('GET', request));
  return !answer || isFailure(answer) ? undefined : (answer.data as Data | undefined);
}

/** What the host gives wins over what an earlier start has left on the device. */
async function readSettings(state: StartState): Promise<void> {
  const { api_url, application_token, api_version, namespace } = state.configuration.application?.settings ?? {};
  const sid = state.sid || (await secureStore.get(StorageMap.sid)) || '';
  const lastSid = state.last_sid || '';
  connection.setConfiguration({
    serverUrl: api_url,
    applicationToken: application_token,
    apiVersion: api_version,
    namespace,
    sid: canBeHeader(sid) ? sid : '',
    lastSid: canBeHeader(lastSid) ? lastSid : '',
    language: state.language || (await keyValueStorage.get(StorageMap.language)) || '',
    device: state.device || describeDevice(screen.width),
    applicationBuild: state.application_build,
    bundleBuild: state.bundle_build,
  });
  connection.setProfile(state.profile_keyword || (await keyValueStorage.get(StorageMap.profile_keyword)) || '');
  const { behavior = '' } = JSON.parse((await keyValueStorage.get(StorageMap.behavior)) || '{}');
  connection.setBehavior(behavior);
}

async function askServer(): Promise<void> {
  const { initParams } = globalThis as { initParams?: StartParameters };
  const { payload, state } = completeParameters(initParams) as unknown as StartRecord;
  const { mock, namespace } = state.configuration.application?.settings ?? {};
  // There the application asks for something else.
  if (payload.disable_fetch_configuration || mock || !hasRegions(namespace) || !(await isOnline())) return;
  await readSettings(state);
  const { configuration } = connection;
  if (!configuration.profile) {
    const profiles = await ask<Profile[]>({ path: 'profiles' });
    if (!profiles) return;
    if (profiles.length === 1) connection.setProfile(profiles[0]!.keyword);
  }
  const configured = ask<ConfigurationTree>(configurationRequest);
  const getSettings = async () => (await configured)?.application?.settings;
  if (!configuration.language) {
    const languages: Language[] | undefined = (await getSettings())?.languages;
    connection.setLanguage(languages?.find(({ selected }) => selected)?.code ?? '');
  }
  if (configuration.sid) void ask(userRequest);
  const [menu] = (await ask<MenuOption[]>({ path: 'menus' })) ?? [];
  const settings = await getSettings();
  // Where customers must sign in something else comes first.
  if (menu && settings && !settings.require_login) await ask({ path: menu.resource_name });
}

/** The variant of the server's settings that a link may ask for is none that this module knows. */
const isOtherVariant = location.search.includes('behavior');

if (!isOtherVariant && !isOAuthReturn() && !(__DEV__ && isDevelopmentPage())) {
  // An answer of another form than expected: the application knows what to do about it.
  askServer().catch(() => undefined);
}
