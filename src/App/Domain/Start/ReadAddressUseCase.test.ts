import type { AuthUrlParams, IAuthCoordinatorService } from '#/Auth/types';
import type { IApplicationRepository } from '#/Core/Frame/Contracts/application';
import type { ICoordinatorService as IMediaLibraryCoordinatorService } from '#/MediaLibrary/types';
import type { IMembershipCoordinatorService } from '#/Membership/types';
import { ReadAddressUseCase } from './ReadAddressUseCase';

const studio = 'https://studio.test';
/** Where short links lead. */
const redirects: Record<string, string> = {};

const resolveShareLink = jest.fn(async (address: string) => {
  if (address.includes('dead')) throw new TypeError('Failed to fetch');
  const url = redirects[address] ?? address;
  const [screen = '', query] = url.slice(url.lastIndexOf('/') + 1).split('?');
  return { url, screen, params: Object.fromEntries(new URLSearchParams(query)) };
});
const readAddress = new ReadAddressUseCase(
  { resolveShareLink } as unknown as IApplicationRepository,
  {
    getAuthUrlParams: async (link = ''): Promise<AuthUrlParams | null> =>
      link.includes('sid=') ? { authorization: link.split('sid=')[1] } : null,
  } as IAuthCoordinatorService,
  { getShareLink: () => 'media' } as IMediaLibraryCoordinatorService,
  { getReferralLink: () => 'referral' } as IMembershipCoordinatorService,
);

beforeEach(() => resolveShareLink.mockClear());

const inner = `${studio}/app?qv_screen=book&qv_element_id=a+b`;

test.each([
  [`${studio}/media?id=601`, { shared: { mediaId: '601' } }],
  [`${studio}/referral?code=ANNA25`, { shared: { referralCode: 'ANNA25' } }],
  [`${studio}/media`, { link: `${studio}/media`, shared: undefined }],
  [`${studio}/?qv_screen=event&qv_element_id=701`, { screen: 'event', elementId: '701' }],
  [`${studio}/?qv_screen=&qv_element_id=`, { screen: undefined, elementId: undefined }],
  [`${studio}/open?link=${encodeURIComponent(inner)}`, { link: inner, screen: 'book', elementId: 'a+b' }],
  [`${studio}/?sid=one&link=${studio}/app`, { signIn: { authorization: `one&link=${studio}/app` } }],
  [`${studio}/?link=${encodeURIComponent(`${studio}/?sid=two`)}`, { signIn: { authorization: 'two' } }],
])('%s leads to %j', async (address, expected) => {
  redirects['https://short.test/x'] = address;
  await expect(readAddress.execute('https://short.test/x')).resolves.toMatchObject({ url: address, ...expected });
});

test('an address that cannot be followed leads nowhere and says why, but may still sign in', async () => {
  await expect(readAddress.execute('https://dead.test/?sid=three')).resolves.toEqual({
    url: '',
    link: '',
    signIn: { authorization: 'three' },
    error: expect.objectContaining({ message: 'Connection error' }),
  });
});

test.each([
  null,
  undefined,
  '',
  'app.lumet.client://oauthredirect?code=secret',
  `${studio}/apple-login?code=secret`,
  'fb123://authorize#access_token=secret',
])('%s is no link: it leads nowhere, and nobody is asked', async (address) => {
  await expect(readAddress.execute(address)).resolves.toEqual({ url: '', link: '' });
  expect(resolveShareLink).not.toHaveBeenCalled();
});
