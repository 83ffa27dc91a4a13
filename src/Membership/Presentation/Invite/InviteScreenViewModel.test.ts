import { createTestSession } from '#/Core/Data/Session/testSession';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { InviteScreenViewModel } from './InviteScreenViewModel';

const told: unknown[] = [];
const core = {
  showLoading: async () => '',
  hideLoading: () => '',
  showError: async ({ description }) => String(told.push(description)),
} as Partial<ICoordinatorService> as ICoordinatorService;
beforeEach(() => (told.length = 0));

const settle = () => new Promise(setImmediate);

test('an open page of invitations asks again for the next customer and in another language, and not for nobody', async () => {
  const session = createTestSession();
  const link = new Observable('');
  const asked: string[] = [];
  const getLink = { execute: async () => link.next(`link of ${asked[asked.push(session.getSID().value!) - 1]}`) };
  const language = new Observable('en');
  const getStats = { execute: () => Promise.reject(new Error('Told')) };
  const viewModel = new InviteScreenViewModel(getLink, getStats, core, session, {
    getLanguage: () => language,
  } as Partial<ILocalizationRepository> as ILocalizationRepository);
  await settle();
  expect(viewModel.viewData).toMatchObject({ referralCode: 'link of anna', referralStats: [] });
  session.setSID('');
  session.setSID('ben');
  language.next('de');
  await settle();
  expect(asked).toEqual(['anna', 'ben', 'ben']);
  expect(viewModel.viewData.referralCode).toBe('link of ben');

  viewModel.onShare({ key: 'unknown' });
  expect(viewModel.viewData.hasSuccessCopyPopUp).toBe(false);
  viewModel.onShare({ key: 'copy' });
  expect(viewModel.viewData.hasSuccessCopyPopUp).toBe(true);
});

test.each([
  ['once', 'Connection error', ['Connection error']],
  ['with both reasons', 'Too busy', ['Connection error', 'Too busy']],
])('a page of which no part can be loaded says so %s', async (_, reason, expected) => {
  const fail = (message: string) => ({ execute: () => Promise.reject(new Error(message)) });
  const localization = { getLanguage: () => new Observable('en') } as Partial<ILocalizationRepository>;
  // oxlint-disable-next-line no-new
  new InviteScreenViewModel(
    fail('Connection error'),
    fail(reason),
    core,
    createTestSession(),
    localization as ILocalizationRepository,
  );
  await settle();
  expect(told).toEqual(expected);
});
