import type { IConnectionSettings, RequestParams, SessionRequest } from '#/Core/Frame/Contracts/server';
import { canBeHeader } from './canBeHeader';
import type { ServerRequest } from './requestRecord';

export interface ConnectionConfiguration {
  serverUrl?: string;
  mocked?: boolean;
  namespace?: string;
  /** As "v2.3". */
  apiVersion?: string;
  sid?: string;
  lastSid?: string;
  profile?: string;
  applicationToken?: string;
  /** As "screen-size=<sizes>;type=<types>". */
  device?: string;
  applicationBuild?: number | string;
  bundleBuild?: number | string;
  language?: string;
  behavior?: string;
}

const HEADERS = {
  Authorization: 'sid',
  'X-Client-Token': 'applicationToken',
  'X-Client-Profile': 'profile',
  'X-Client-Language': 'language',
  'X-Client-Last-Session': 'lastSid',
  'X-Client-API-Version': 'apiVersion',
  'X-Client-Device': 'device',
  'X-Client-Build': 'applicationBuild',
  'X-Client-Bundle': 'bundleBuild',
  'X-Client-Behavior': 'behavior',
} as const;

/** Texts travel as they are, everything else as JSON. */
function queryOf(params: RequestParams = {}): string {
  const pairs = Object.entries(params)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${key}=${encodeURIComponent(typeof value === 'string' ? value : JSON.stringify(value))}`);
  return pairs.length > 0 ? `?${pairs.join('&')}` : '';
}

/** What travels with every request. It lives in memory alone: repositories fill it at each start and keep it current. */
export class ConnectionSettings implements IConnectionSettings {
  configuration: ConnectionConfiguration = {};

  /** Makes a new record each time, so that a request under way keeps the one it was built with. */
  setConfiguration(patch: ConnectionConfiguration): ConnectionConfiguration {
    this.configuration = { ...this.configuration, ...patch };
    return this.configuration;
  }

  setServerURL(serverUrl: string): ConnectionConfiguration {
    return this.setConfiguration({ serverUrl });
  }

  mock(): ConnectionConfiguration {
    return this.setConfiguration({ mocked: true });
  }

  unmock(): ConnectionConfiguration {
    return this.setConfiguration({ mocked: false });
  }

  setApplicationToken(applicationToken: string): ConnectionConfiguration {
    return this.setConfiguration({ applicationToken });
  }

  setAPIVersion(apiVersion: string): ConnectionConfiguration {
    return this.setConfiguration({ apiVersion });
  }

  setNamespace(namespace: string): ConnectionConfiguration {
    return this.setConfiguration({ namespace });
  }

  setSID(sid: string | undefined): ConnectionConfiguration {
    return this.setConfiguration({ sid });
  }

  setLastSID(lastSid: string | undefined): ConnectionConfiguration {
    return this.setConfiguration({ lastSid });
  }

  setProfile(profile: string): ConnectionConfiguration {
    return this.setConfiguration({ profile: canBeHeader(profile) ? profile : encodeURIComponent(profile) });
  }

  setDevice(device: string): ConnectionConfiguration {
    return this.setConfiguration({ device });
  }

  setApplicationBuild(applicationBuild: number | string): ConnectionConfiguration {
    return this.setConfiguration({ applicationBuild });
  }

  setBundleBuild(bundleBuild: number | string): ConnectionConfiguration {
    return this.setConfiguration({ bundleBuild });
  }

  setLanguage(language: string): ConnectionConfiguration {
    return this.setConfiguration({ language });
  }

  /** The text comes out of a link. As it is, a line break in it would make every later request fail. */
  setBehavior(behavior: string): ConnectionConfiguration {
    return this.setConfiguration({ behavior: encodeURIComponent(behavior) });
  }

  /** The request as it goes out with these settings. */
  createRequest(
    method: ServerRequest['method'],
    { path, params, data, namespace, keepsNulls, sid = this.configuration.sid }: SessionRequest,
  ): ServerRequest {
    const url = `${this.getAddress(namespace)}/${path}${queryOf(params)}`;
    return { method, url, headers: this.getHeaders(HEADERS, { ...this.configuration, sid }), body: data, keepsNulls };
  }

  /** The base of every address, without a slash at its end. */
  protected getAddress(requestNamespace?: string): string {
    const { serverUrl = '', mocked, namespace: configured = '' } = this.configuration;
    const namespace = requestNamespace ?? configured;
    const base = serverUrl.replace(/^\/+/, '').replace(/\/{1,2}$/, '');
    const api = base.includes('/api') ? base : `${base}/api`;
    return `${api}/${mocked && !namespace.startsWith('mock') ? `mock/${namespace}` : namespace}`;
  }

  /** The named headers with the settings they carry. A setting that is empty sends none. */
  protected getHeaders(
    names: Record<string, keyof ConnectionConfiguration>,
    settings = this.configuration,
  ): Record<string, string> {
    const headers: Record<string, string> = {};
    for (const [name, setting] of Object.entries(names)) {
      const value = settings[setting] ?? '';
      if (value !== '') headers[name] = String(value);
    }
    return headers;
  }
}
