import type {
  ResolvedShareLink,
  ShareLinkConfiguration,
  ShareLinkRequest,
  ShareLinkResult,
} from '#/Core/Frame/Contracts/application';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { SHORT_LINKS_URL } from '#/Platform/Device/environment';
import { TIME_LIMIT, withinTime } from '../Server/withinTime';

/** In milliseconds: the customer who has tapped a link waits for where it leads. */
const PATIENCE = 5000;

/** What the link service is asked for; `send` fails when it refuses. */
interface LinkOrder {
  params: object;
  send(): Promise<ShareLinkResult>;
}

/** The address on the business's website that every link leads to in the end. */
export function getPlainLink({ website }: ShareLinkConfiguration, { screen, query = {} }: ShareLinkRequest): string {
  if (!website) throw new Error("Link can't be created!");
  return `${website}/${screen}?${toQuery(query)}`;
}

/** Nothing when the business uses no link service, or this build knows none. */
export function orderLink(
  configuration: ShareLinkConfiguration,
  { params = {} }: ShareLinkRequest,
  link: string,
): LinkOrder | undefined {
  if (configuration.apiKey) return SHORT_LINKS_URL ? orderShortLink(configuration, params, link) : undefined;
  return configuration.shareWebsite ? orderLongLink(configuration, params, link) : undefined;
}

/** The link comes from outside and may hold anything. */
export async function followLink(link: string): Promise<ResolvedShareLink> {
  const url = await send(link, { method: 'HEAD' }, (answer) => answer.url || link, PATIENCE);
  const [screen = '', query] = url.slice(url.lastIndexOf('/') + 1).split('?');
  return { url, screen, params: Object.fromEntries(new URLSearchParams(query)) };
}

function orderShortLink(
  configuration: ShareLinkConfiguration,
  { title, description, image }: NonNullable<ShareLinkRequest['params']>,
  link: string,
): LinkOrder {
  const body = {
    dynamicLinkInfo: {
      domainUriPrefix: configuration.shareWebsite,
      link,
      androidInfo: {
        androidPackageName: configuration.packageName,
        androidMinPackageVersionCode: configuration.minAppVersion,
        androidFallbackLink: configuration.googleStoreLink,
      },
      iosInfo: {
        iosBundleId: configuration.bundleID,
        iosFallbackLink: configuration.appStoreLink,
        iosAppStoreId: configuration.appStoreID,
      },
      socialMetaTagInfo: { socialTitle: title, socialDescription: description, socialImageLink: image },
    },
  };
  const url = `${SHORT_LINKS_URL}/v1/shortLinks?${toQuery({ key: configuration.apiKey })}`;
  const headers = { 'Content-Type': 'application/json' };
  const init = { method: 'POST', headers, body: JSON.stringify(body) };
  return { params: body, send: () => send(url, init, readShortLink) };
}

/** The service's second form: everything stands in the address, and the service only tells whether it takes it. */
function orderLongLink(
  configuration: ShareLinkConfiguration,
  { title, description, image }: NonNullable<ShareLinkRequest['params']>,
  link: string,
): LinkOrder {
  const params = {
    link,
    apn: configuration.packageName,
    afl: configuration.googleStoreLink,
    amv: configuration.minAppVersion,
    ibi: configuration.bundleID,
    ifl: configuration.appStoreLink,
    isi: configuration.appStoreID,
    st: title,
    sd: description,
    si: image,
  };
  const longLink = `${configuration.shareWebsite}/?${toQuery(params)}`;
  const read = (answer: Response): ShareLinkResult => {
    checkStatus(answer);
    return { shortLink: longLink, previewLink: longLink };
  };
  return { params, send: () => send(longLink, { method: 'HEAD' }, read) };
}

async function readShortLink(answer: Response): Promise<ShareLinkResult> {
  checkStatus(answer);
  const result: unknown = await answer.json();
  if (isRecord(result) && typeof result.shortLink === 'string') return result as unknown as ShareLinkResult;
  throw new Error('The answer holds no link');
}

function checkStatus({ ok, status, statusText }: Response): void {
  if (!ok) throw new Error(statusText || `Status ${status}`);
}

function send<T>(
  url: string,
  init: RequestInit,
  read: (answer: Response) => T | Promise<T>,
  limit = TIME_LIMIT,
): Promise<T> {
  const controller = new AbortController();
  const ask = async () => read(await fetch(url, { ...init, signal: controller.signal }));
  return withinTime(limit, controller, ask());
}

/** Leaves out what has no value. */
function toQuery(values: Record<string, string | number | undefined>): string {
  const pairs = Object.entries(values).filter(([, value]) => value !== undefined && value !== null);
  return new URLSearchParams(pairs.map(([key, value]) => [key, String(value)])).toString();
}
