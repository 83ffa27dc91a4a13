import type { DeviceInfo } from './types';

/**
 * What a browser tells of the device, as "(Linux; Android 14; Pixel 8 Build/UQ1A)" or "(iPhone; CPU iPhone OS 17_5 like Mac
 * OS X)". Computers have no model: the server then at least learns what kind of machine it is.
 */
export function readUserAgent(userAgent: string): Pick<DeviceInfo, 'model' | 'systemVersion'> {
  const [system = ''] = /\(.*?\)/.exec(userAgent) ?? [];
  const [, phone] = /Android [\d.]+; (?!Mobile|Tablet)(?:SAMSUNG )?(.+?)(?: Build|;|\))/.exec(system) ?? [];
  const [kind = null] = /iPhone|iPad|Macintosh|Windows|Android|CrOS|Linux/.exec(system) ?? [];
  const [, version = null] = /(?:Android|Windows NT|OS X|OS|CrOS \w+) ([\d._]+)/.exec(system) ?? [];
  return { model: phone ?? kind, systemVersion: version?.replaceAll('_', '.') ?? null };
}
