/*
 * Tests the use cases behind the options: the login entry, the choice of language, the version and
 * the change of language. The first two are driven through observables that the test holds, to
 * show that an entry once obtained keeps up with its sources. The change of language is checked by
 * the steps it takes and their order, since a failed step must keep the later ones from running.
 */
import type { IAccountRepository, User } from '#/Account/types';
import type { IAppConfigurationRepository, IMenuRepository, MenuOption } from '#/App/Data/types';
import { GetLanguagesUseCase } from '#/Core/Data/Localization/GetLanguagesUseCase';
import { GetLanguageUseCase } from '#/Core/Data/Localization/GetLanguageUseCase';
import type { ConfigurationTree, IConfigurationRepository, Language } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import type { IUserApplicationRepository, UserApplication } from '#/Core/Frame/Contracts/userApplication';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { network } from '#/Platform/Device/fakes/network';
import type { ICoordinatorService } from '../types';
import { GetApplicationVersionUseCase } from './GetApplicationVersionUseCase';
import { GetLanguageOptionUseCase } from './GetLanguageOptionUseCase';
import { GetLoginOptionUseCase } from './GetLoginOptionUseCase';
import { SelectLanguageUseCase } from './SelectLanguageUseCase';

const english: Language = { code: 'en', title: 'English' };
const german: Language = { code: 'de', title: 'Deutsch' };

test('guests are offered to sign in and customers to sign out, in the language of the moment', () => {
  const user = new Observable<User | null>(null);
  const configuration = new Observable<ConfigurationTree>({});
  // The fakes read this variable at each call, so replacing it plays the part of a configuration
  // in another language.
  let titles = { in: 'Login', out: 'Logout' };
  const createOption = (title: string) => ({ title }) as MenuOption;
  const option = new GetLoginOptionUseCase(
    { user } as IAccountRepository,
    {
      getLoginMenuOption: () => createOption(titles.in),
      getLogoutMenuOption: () => createOption(titles.out),
    } as IMenuRepository,
    { configuration } as IConfigurationRepository,
  ).execute();
  expect(option.value.title).toBe('Login');
  // A guest is a user with an id, yet is still offered to sign in.
  user.next({ id: 1, isAnonymous: true });
  expect(option.value.title).toBe('Login');
  user.next({ id: 2, isAnonymous: false });
  expect(option.value.title).toBe('Logout');
  titles = { in: 'Anmelden', out: 'Abmelden' };
  // The new tree is as empty as the old one. The title changes only because the event makes the
  // use case ask for the entry again.
  configuration.next({});
  expect(option.value.title).toBe('Abmelden');
  user.next(null);
  expect(option.value.title).toBe('Anmelden');
});

test('there is a choice of language as long as there are two', () => {
  const languages = new Observable([english]);
  // The current language is missing from the first list, which does not matter there: one language
  // alone gives no choice.
  const language = new Observable('de');
  const localization = { getLanguages: () => languages, getLanguage: () => language };
  let title = 'Language';
  const option = new GetLanguageOptionUseCase(
    new GetLanguagesUseCase(localization as ILocalizationRepository),
    new GetLanguageUseCase(localization as ILocalizationRepository),
    { getLanguageTitle: () => title } as IAppConfigurationRepository,
  ).execute();
  expect(option.value).toBeNull();
  // Changing the title alone tells nobody; it shows with the next change of the languages.
  title = 'Sprache';
  languages.next([english, german]);
  expect(option.value).toEqual({ title: 'Sprache', options: [english, german], selected_option: german });
  // A code that is not on offer clears the selection but leaves the entry and its two options in
  // place.
  language.next('fr');
  expect(option.value?.selected_option).toBeUndefined();
  languages.next([german]);
  expect(option.value).toBeNull();
});

test('the version is that of the installation, else that of the build', () => {
  const read = (userApplication: UserApplication) =>
    new GetApplicationVersionUseCase({
      get: () => new Observable(userApplication),
    } as IUserApplicationRepository).execute();
  expect(read({ version: '2.1.0', build: 77 })).toEqual({ version: '2.1.0', build: '77' });
  // With nothing known of the installation, the version comes from `VERSION` and the build is
  // empty text.
  expect(read({})).toEqual({ version: '1.0.0', build: '' });
});

describe('a change of language', () => {
  // The full course of a change to German, each step written as its name and the argument it
  // received. The expected lists below are cut from it.
  const steps = ['set de', 'save de', 'reload true'];
  /** The step that begins with the given word fails. */
  const change = async ({ sid = 'session', failing = 'none' } = {}) => {
    const taken: string[] = [];
    const take = (name: string) => async (value?: unknown) => {
      // Noted before the failure is thrown, so a failing step is still the last one in the list.
      taken.push(`${name} ${String(value)}`);
      if (name === failing) throw new Error(`Failed to ${name}!`);
      // One fake serves three dependencies, and the reload has to return an observable by its
      // type. The use case ignores the value.
      return new Observable<any>('');
    };
    const select = new SelectLanguageUseCase(
      { execute: take('set') },
      { execute: take('save') },
      { reloadMenuOptions: take('reload') } as Partial<ICoordinatorService> as ICoordinatorService,
      { getSID: () => new Observable(sid) } as Partial<IAuthRepository> as IAuthRepository,
    );
    // Turns a rejection into its message, so that success and failure fit into the same
    // comparison.
    const outcome = await select.execute(german).catch((error: Error) => error.message);
    return { taken, outcome };
  };

  beforeEach(() => network.reset());

  // A failure ends the change at its step: with 'save' failing, 'set de' and 'save de' are taken
  // and the menus are not reloaded. An empty session id leaves out the middle step only.
  test.each([
    ['with a session', {}, steps, german],
    ['without a session is not told to the server', { sid: '' }, [steps[0], steps[2]], german],
    ['whose texts fail to load ends there', { failing: 'set' }, steps.slice(0, 1), 'Failed to set!'],
    ['that cannot be saved ends there', { failing: 'save' }, steps.slice(0, 2), 'Failed to save!'],
    ['whose menus fail to load tells so', { failing: 'reload' }, steps, 'Failed to reload!'],
  ])('%s', async (_, situation, taken, outcome) => {
    expect(await change(situation)).toEqual({ taken, outcome });
  });

  test('changes nothing without a connection', async () => {
    network.set(false);
    // The empty list shows that the connection is checked before the first step, so the language
    // is still the old one.
    expect(await change()).toEqual({ taken: [], outcome: 'Network error!' });
  });
});
