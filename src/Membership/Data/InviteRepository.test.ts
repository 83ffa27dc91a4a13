import { SessionEnded } from '#/Core/Data/Server/failures';
import { answerWithin, createTestSession } from '#/Core/Data/Session/testSession';
import type { IApplicationRepository, ShareLinkRequest } from '#/Core/Frame/Contracts/application';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { InviteRepository } from './InviteRepository';

function setUp() {
  const answers: Record<string, unknown> = {
    user: { referral_code: 'ANNA & CO' },
    referral_stats: [{ title: 'Friends' }],
  };
  const requests: string[] = [];
  const linkService = { answer: Promise.resolve() };
  const session = createTestSession();
  const get = async ({ path }: { path: string }) => {
    requests.push(path);
    return { data: answers[path] };
  };
  const createShareLink = async ({ screen, query }: ShareLinkRequest) => {
    await linkService.answer;
    return { shortLink: `${screen}:${query?.code}`, previewLink: '' };
  };
  const application = { createShareLink } as Partial<IApplicationRepository> as IApplicationRepository;
  const language = new Observable('en');
  const localization = { getLanguage: () => language } as Partial<ILocalizationRepository> as ILocalizationRepository;
  const repository = new InviteRepository(answerWithin(session, { get }), application, session, localization);
  return { answers, requests, linkService, session, language, repository };
}

test('link and statistics are remembered until they are asked for anew, empty statistics not at all', async () => {
  const { answers, requests, language, repository } = setUp();
  for (const force of [false, false, true]) {
    expect((await repository.getReferralCode(force)).value).toBe('referral:ANNA & CO');
    expect((await repository.getReferralStats(force)).value).toEqual([{ title: 'Friends' }]);
  }
  expect(requests).toEqual(['user', 'referral_stats', 'user', 'referral_stats']);
  language.next('de');
  await repository.getReferralCode();
  await repository.getReferralStats();
  expect(requests.splice(4)).toEqual(['referral_stats']);

  answers.referral_stats = null;
  expect((await repository.getReferralStats(true)).value).toEqual([]);
  await repository.getReferralStats();
  expect(requests).toHaveLength(6);
});

test('the next customer gets neither the link nor the statistics of the former one', async () => {
  const { answers, linkService, session, repository } = setUp();
  await repository.getReferralCode();
  await repository.getReferralStats();
  let deliver!: () => void;
  linkService.answer = new Promise((resolve) => (deliver = resolve));
  const late = repository.getReferralCode(true);
  // The link service has been asked, and the customer signs out before it answers.
  await new Promise(setImmediate);
  session.setSID('ben');
  deliver();
  await expect(late).rejects.toThrow(SessionEnded);
  expect([repository.referralCode.value, repository.referralStats.value]).toEqual(['', []]);

  answers.user = { referral_code: 'BEN' };
  expect((await repository.getReferralCode()).value).toBe('referral:BEN');
});
