import type { ShareLinkConfiguration } from '#/Core/Frame/Contracts/application';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { ICoordinatorService, Toast } from '#/Core/Frame/Contracts/navigation';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import * as environment from '#/Platform/Device/fakes/environment';
import * as clipboard from '#/Platform/Links/fakes/clipboard';
import * as sheet from '#/Platform/Links/fakes/share';
import { ApplicationRepository } from '../Application/ApplicationRepository';
import { CacheDataSource } from '../Storage/CacheDataSource';
import { CopyToClipboardUseCase } from './CopyToClipboardUseCase';
import { ShareUseCase } from './ShareUseCase';

let application: ApplicationRepository;
let fetch: jest.SpyInstance;
let debug: jest.SpyInstance;

beforeEach(() => {
  clipboard.reset();
  sheet.reset();
  fetch = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('offline'));
  debug = jest.spyOn(console, 'debug').mockImplementation();
  application = new ApplicationRepository(new CacheDataSource(), {
    addInterceptor: () => () => {},
  } as unknown as IAPIHTTPDataSource);
});

afterEach(() => jest.restoreAllMocks());

const website = 'https://studio.test/';
const media = { screen: 'media', query: { id: 601 }, params: { title: 'Tea & cake', image: undefined } };
const plain = 'https://studio.test/media?id=601';
const saying = (texts = {}) =>
  ({ getComponentLocalization: () => new Observable(texts) }) as unknown as ILocalizationRepository;
const useShortLinks = () => jest.replaceProperty(environment, 'SHORT_LINKS_URL', 'https://short.test');

test('a link needs a website, and is the plain one where no service is used', async () => {
  await expect(application.createShareLink(media)).rejects.toThrow("Link can't be created!");
  application.setShareLinkConfiguration({ website });
  expect(await application.createShareLink(media)).toEqual({ shortLink: plain, previewLink: plain });
  expect((await application.createShareLink({ screen: 'referral' })).shortLink).toBe('https://studio.test/referral?');

  // The business may still name the service that this build knows no address of.
  application.setShareLinkConfiguration({ website, apiKey: 'key', shareWebsite: 'https://links.test' });
  expect(await application.createShareLink(media)).toEqual({ shortLink: plain, previewLink: plain });
  expect(fetch).not.toHaveBeenCalled();
});

test('a domain for links is asked whether it takes the long link', async () => {
  application.setShareLinkConfiguration({ website, shareWebsite: 'https://links.test/', packageName: 'app.test' });
  fetch.mockResolvedValue(new Response());
  const { shortLink, previewLink } = await application.createShareLink(media);
  expect(fetch).toHaveBeenCalledWith(shortLink, expect.objectContaining({ method: 'HEAD' }));
  expect(previewLink).toBe(shortLink);
  expect(shortLink).toMatch(/^https:\/\/links\.test\/\?/);
  expect(Object.fromEntries(new URL(shortLink).searchParams)).toEqual({
    link: plain,
    apn: 'app.test',
    st: 'Tea & cake',
  });
});

test.each<[string, ShareLinkConfiguration, () => Promise<Response>]>([
  ['refuses', { apiKey: 'key' }, async () => new Response('{"shortLink":"x"}', { status: 403 })],
  ['cannot be reached', { apiKey: 'key' }, () => Promise.reject(new TypeError('offline'))],
  ['answers with a page', { apiKey: 'key' }, async () => new Response('<html>')],
  ['answers without a link', { apiKey: 'key' }, async () => new Response('{}')],
  ['does not know the domain', { shareWebsite: 'https://links.test' }, async () => new Response('', { status: 404 })],
])('the plain link stands in when the service %s', async (_, configuration, answer) => {
  useShortLinks();
  application.setShareLinkConfiguration({ website, ...configuration });
  fetch.mockImplementation(answer);
  expect(await application.createShareLink(media)).toEqual({ shortLink: plain, previewLink: plain });
  expect(fetch).toHaveBeenCalledTimes(1);
  expect(debug).toHaveBeenCalledWith({
    type: 'share_link_error',
    data: { params: expect.anything(), error: expect.anything() },
  });
});

test.each([
  ['media?id=601', 'media', { id: '601' }],
  ['referral?code=ANNA+25%21', 'referral', { code: 'ANNA 25!' }],
  ['', '', {}],
  ['media', 'media', {}],
  ['media?id=%E0%A4%A&%&=&&x?y=1', 'media', { '%': '', '': '', x: '', id: expect.any(String) }],
  ['media?__proto__=1&constructor=2', 'media', JSON.parse('{"__proto__":"1","constructor":"2"}')],
])('a link that ends in "%s" is resolved', async (end, screen, params) => {
  const url = `https://studio.test/${end}`;
  fetch.mockResolvedValue({ ok: false, status: 404, url });
  expect(await application.resolveShareLink('https://short.test/abc')).toEqual({ url, screen, params });
});

test('a link that cannot be followed fails', async () => {
  await expect(application.resolveShareLink('https://short.test/abc')).rejects.toThrow('offline');
});

test('whatever the customer did with the share sheet, sharing is over', async () => {
  const useCase = new ShareUseCase(saying({ close: 'Schließen' }));
  expect(await useCase.execute({ text: plain, title: 'Tea', subject: 'Cake' })).toEqual({ key: 'unknown' });
  const buttons = { copy: 'Copy', close: 'Schließen' };
  expect(sheet.shared).toEqual([{ url: plain, title: 'Tea', subject: 'Cake', buttons }]);
});

test.each<[string, () => Promise<boolean>, Toast]>([
  ['worked', async () => true, { text: 'Successful copy!' }],
  ['was refused', async () => false, { type: 'error', text: 'Unsuccessful copy of "ANNA25"!' }],
  ['failed', () => Promise.reject(new Error('No clipboard')), { type: 'error', text: 'No clipboard' }],
])('the customer is told that copying %s', async (_, copy, toast) => {
  jest.spyOn(clipboard, 'copyText').mockImplementation(copy);
  const showToast = jest.fn(async () => 'toast');
  const useCase = new CopyToClipboardUseCase({ showToast } as unknown as ICoordinatorService, saying());
  expect(await useCase.execute('ANNA25')).toBe('ANNA25');
  expect(showToast.mock.calls).toEqual([[toast]]);
});
