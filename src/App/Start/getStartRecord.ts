import type { ModuleOptions } from '#/Core/Frame/Application/types';
import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import { deepMerge } from '#/Core/Frame/Helpers/deepMerge';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { StateMap } from '#/Core/Frame/State/StateMap';
import { API_URL, APPLICATION_TOKEN, ENVIRONMENT, VERSION } from '#/Platform/Device/environment';
import { dev_version, live_version } from './buildNumbers';
import { config } from './config';

/** What the host starts the application with: a record, or its JSON text. */
export type StartParameters = ModuleOptions | string | null;

/** The server that this build was made for. */
const server: ConfigurationTree = {
  application: { settings: { api_url: API_URL, application_token: APPLICATION_TOKEN } },
};

/** The host's start parameters, completed, over what this build knows by itself. */
export function getStartRecord(initParams?: StartParameters): ModuleOptions {
  const record = completeParameters(initParams);
  console.info({ APP_VERSION: VERSION, BUNDLE_BUILD: record.state?.[StateMap.bundle_build] });
  return record;
}

export function completeParameters(initParams?: StartParameters): ModuleOptions {
  const given = read(initParams);
  const state = { ...given.state };
  state.environment ||= ENVIRONMENT;
  const build = state.environment === 'dev' ? dev_version : live_version;
  state[StateMap.application_build] ||= build;
  state[StateMap.bundle_build] = build;
  return deepMerge(config, { state: { [StateMap.configuration]: server } }, given, { state });
}

function read(initParams: StartParameters | undefined): ModuleOptions {
  if (typeof initParams !== 'string') return initParams ?? {};
  if (!initParams) return {};
  try {
    const parsed: unknown = JSON.parse(initParams);
    if (isRecord(parsed)) return parsed;
    throw new Error('The start parameters are no record.');
  } catch (error) {
    reportError(error);
    return {};
  }
}
