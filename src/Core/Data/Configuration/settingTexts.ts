import type { ShareLinkConfiguration } from '#/Core/Frame/Contracts/application';
import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';

/** Nothing for what is neither a text nor a number: it must not end up in addresses and headers. */
export const toText = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

export function getShareLinkConfiguration({ application, website_url }: ConfigurationTree): ShareLinkConfiguration {
  const settings = application?.settings ?? {};
  return {
    apiKey: toText(settings.firebase?.api_key),
    shareWebsite: toText(settings.firebase?.share_link),
    website: toText(website_url),
    packageName: toText(settings.package_name),
    googleStoreLink: toText(settings.google_store_link),
    minAppVersion: toText(settings.min_app_version),
    bundleID: toText(settings.bundle_id),
    appStoreLink: toText(settings.app_store_link),
    appStoreID: toText(settings.app_store_id),
  };
}
