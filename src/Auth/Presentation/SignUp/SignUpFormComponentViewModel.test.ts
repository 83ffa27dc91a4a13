/*
 * Tests the sign-up view model: how a request is put together, what stops it, and how refusals and
 * invitations come out in the view data. `setUp` builds a new view model with its mocks for each
 * test, and `fill` types a form that passes, so that a test changes just the part it is about. The
 * validation is the real `ValidateUseCase` with a small set of rules, while the use cases for
 * register, login and the invitation are mocks. `countryCode` and `providers` are observables into
 * which a test can push values later.
 */
import type { RegisterTokenInfo, SocialProvider } from '#/Auth/Data/types';
import type { ICoordinatorService } from '#/Auth/Domain/types';
import { ValidateUseCase } from '#/Core/Data/Validation/ValidateUseCase';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { SignUpFormComponentViewModel } from './SignUpFormComponentViewModel';

const rules = {
  email: { name: 'email', regex: '^\\S+@\\S+$', required: true },
  password: { name: 'password', regex: '.{8}', required: true },
  first_name: { name: 'first_name', required: true },
};

const setUp = ({ hasRules = true } = {}) => {
  const session = () => Promise.resolve(new Observable<string | undefined>('sid'));
  const register = jest.fn((_request: object) => session());
  const login = jest.fn((_request: object) => session());
  const readInvitation = jest.fn((_token: string): Promise<RegisterTokenInfo> => Promise.resolve({}));
  const countryCode = new Observable<string | undefined>(undefined);
  const providers = new Observable<SocialProvider[]>([]);
  // Holds the one method that a test calls. The cast below hides from the compiler that the others
  // are `undefined`, so a test that opens another page has to add its method here.
  const service: Partial<ICoordinatorService> = {
    navigateToPrivacyPolicy: () => Promise.reject(new Error('There is no such page.')),
  };
  const viewModel = new SignUpFormComponentViewModel(
    { execute: register },
    { execute: login },
    { execute: () => countryCode },
    new ValidateUseCase({ preload: () => Promise.resolve(), get: () => (hasRules ? rules : undefined) }, {
      send: jest.fn(),
    } as unknown as ConstructorParameters<typeof ValidateUseCase>[1]),
    { execute: () => Promise.resolve('') },
    { execute: () => new Observable(true) },
    { execute: () => providers },
    { execute: readInvitation },
    service as ICoordinatorService,
    { execute: () => new Observable(true) },
  );
  const fill = () => {
    viewModel.updateFirstName('Gina');
    viewModel.updateLastName('Moss');
    // Phones leave a blank behind an address that they have suggested.
    viewModel.updateEmail('gina@lumet.test ');
    viewModel.updatePassword('Lumet-2024');
    viewModel.updateRepeatPassword('Lumet-2024');
    viewModel.updatePhone('+447700900123');
    viewModel.updatePrivacyPolicyAgree(true);
  };
  // Gives the names of the flags that are set, without their ending: `privacyPolicyError` becomes
  // `privacyPolicy`. The message in `error` is left out, as its small "e" does not match. The
  // names come in the order of the view data, which `toEqual` compares too.
  const getErrors = () =>
    Object.entries(viewModel.viewData)
      .filter(([name, value]) => name.endsWith('Error') && value)
      .map(([name]) => name.replace('Error', ''));
  return { viewModel, register, login, readInvitation, countryCode, providers, fill, getErrors };
};

test('a sign-up sends what was typed, the code of a friend and the token of the invitation', async () => {
  const { viewModel, register, fill } = setUp();
  fill();
  viewModel.updateReferralCode('ANNA25');
  viewModel.updateAllowSms(true);
  await viewModel.submit('invite-gina');
  expect(register.mock.calls).toEqual([
    [
      {
        register_token: 'invite-gina',
        first_name: 'Gina',
        last_name: 'Moss',
        phone: '+447700900123',
        email: 'gina@lumet.test',
        password: 'Lumet-2024',
        referrer_code: 'ANNA25',
        preferences: { allow_mk_sms: true, allow_mk_email: false },
      },
    ],
  ]);
});

type ViewModel = SignUpFormComponentViewModel;

// Each case spoils one thing in a form that is otherwise right. 'Lumet-2025' has more than the
// eight characters that the rule wants, so the changed password passes and the repetition alone is
// wrong.
test.each<[string, (viewModel: ViewModel) => void, string[]]>([
  ['no consent', (form) => form.updatePrivacyPolicyAgree(false), ['privacyPolicy']],
  [
    'a password that is repeated in other letters',
    (form) => form.updateRepeatPassword('lumet-2024'),
    ['repeatPassword'],
  ],
  ['a password changed after it was repeated', (form) => form.updatePassword('Lumet-2025'), ['repeatPassword']],
  ['a field against the rules', (form) => form.updateEmail('gina'), ['email']],
])('with %s nothing is sent, and each try tells why', async (_, spoil, errors) => {
  const { viewModel, register, fill, getErrors } = setUp();
  fill();
  // The second round types the same wrong value again. That must take the error back at once,
  // before the next `submit` finds it anew.
  for (let time = 0; time < 2; time++) {
    spoil(viewModel);
    expect(getErrors()).toEqual([]);
    await viewModel.submit();
    expect(getErrors()).toEqual(errors);
    expect(viewModel.viewData.loading).toBe(false);
  }
  expect(register).not.toHaveBeenCalled();
});

test('an empty form tells all that is missing at once', async () => {
  const { viewModel, getErrors } = setUp();
  await viewModel.submit();
  // The last name and the phone are not in the list because no rule asks for them, and the
  // repeated password is not because two empty ones are equal.
  expect(getErrors()).toEqual(['firstName', 'email', 'password', 'privacyPolicy']);
});

test('as long as there are no rules the server alone judges', async () => {
  const { viewModel, register } = setUp({ hasRules: false });
  // The view model judges the consent itself and not by the rules, so it has to be given here too.
  viewModel.updatePrivacyPolicyAgree(true);
  await viewModel.submit();
  expect(register).toHaveBeenCalledWith(expect.objectContaining({ first_name: '', email: '', phone: '' }));
});

test('a refusal is told at each try, and nothing typed is lost', async () => {
  const { viewModel, register, fill } = setUp();
  fill();
  // A copy, so that no later change of the view data can reach what it is compared with.
  const typed = { ...viewModel.viewData };
  register.mockRejectedValue(new Error('We do not know this referral code.'));
  // The whole view data is compared, so `loading` has to be `false` again after the refusal. If it
  // stayed on, the second `submit` would return early and the dismissed message would not come
  // back.
  for (let time = 0; time < 2; time++) {
    await viewModel.submit();
    expect(viewModel.viewData).toEqual({ ...typed, error: 'We do not know this referral code.' });
    viewModel.dismissError();
  }
});

test('a form that is sent twice makes one account', async () => {
  const { viewModel, register, login, fill } = setUp();
  fill();
  // The three calls are made without a wait between them, so the first must have set `loading` by
  // the time it hands back its promise.
  await Promise.all([viewModel.submit(), viewModel.submit(), viewModel.submitSocial({ social_provider_id: 2 })]);
  expect(register).toHaveBeenCalledTimes(1);
  expect(login).not.toHaveBeenCalled();
  // The same call goes through now, which shows that the end of the sign-up has freed the form.
  await viewModel.submitSocial({ social_provider_id: 2 });
  expect(login).toHaveBeenCalledWith({ social: { social_provider_id: 2 } });
});

test('an invitation fills in what the business knows, and leaves the rest as it was typed', async () => {
  const { viewModel, readInvitation, fill } = setUp();
  fill();
  // The last name is empty and the phone is not there at all: in both cases what was typed has to
  // stay.
  readInvitation.mockResolvedValueOnce({ first_name: 'Georgina', last_name: '', email: 'moss@lumet.test' });
  await viewModel.loadToken('invite-gina');
  const filled = { firstName: 'Georgina', lastName: 'Moss', email: 'moss@lumet.test', phone: '+447700900123' };
  expect(viewModel.viewData).toMatchObject({ ...filled, loading: false });
  // A reading that fails is told as an error and does not count as an invitation that is over.
  // That takes an answer without any keys, as in the next step.
  readInvitation.mockRejectedValueOnce(new Error('This link has expired.'));
  await viewModel.loadToken('old');
  expect(viewModel.viewData).toMatchObject({ ...filled, error: 'This link has expired.', isInvitationOver: false });
  readInvitation.mockResolvedValueOnce({});
  await viewModel.loadToken('used');
  expect(viewModel.viewData).toMatchObject({ ...filled, loading: false, isInvitationOver: true });
});

test('country and providers may come late; a page that the application does not have is told', async () => {
  const { viewModel, countryCode, providers } = setUp();
  expect(viewModel.viewData).toMatchObject({ countryCode: '', hasSocialProviders: false });
  countryCode.next('GB');
  providers.next([{ id: 1, type: 'Email', name: '', sort: 0 }]);
  expect(viewModel.viewData).toMatchObject({ countryCode: 'GB', hasSocialProviders: true });
  viewModel.navigateToPrivacyPolicy();
  // The rejection reaches the view data through a `catch`, which runs as a microtask. These waits
  // let it run before the check.
  await Promise.resolve();
  await Promise.resolve();
  expect(viewModel.viewData.error).toBe('There is no such page.');
});
