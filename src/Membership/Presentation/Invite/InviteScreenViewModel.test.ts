import { createTestSession } from '#/Core/Data/Session/testSession';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { InviteScreenViewModel } from './InviteScreenViewModel';

const settle = () => new Promise(setImmediate);

test('an open page of invitations asks again for the next customer and in another language, and not for nobody', async () => {
  const session = createTestSession();
  const link = new Observable('');
  const asked: string[] = [];
  const getLink = { execute: async () => link.next(`link of ${asked[asked.push(session.getSID().value!) - 1]}`) };
  const language = new Observable('en');
  const viewModel = new InviteScreenViewModel(getLink, { execute: () => Promise.reject(new Error('Told')) }, session, {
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
