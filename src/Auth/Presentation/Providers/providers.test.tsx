import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { AuthConfig, AuthModuleComponentFactory } from '#/Auth';
import type { SocialCredentials, SocialProvider } from '#/Auth/Data/types';
import { Application } from '#/Core/Frame/Application/Application';
import * as oauth from '#/Platform/SignIn/fakes/oauth';
import { signIn } from '#/Platform/SignIn/fakes/signIn';
import type { SignInAnswer } from '#/Platform/SignIn/types';
import { SocialProvidersComponent } from './SocialProvidersComponent';
import { ISocialProvidersComponentViewModelType, type SocialProvidersViewData } from './types';

jest.mock('#/Platform/SignIn/oauth', () => jest.requireActual('#/Platform/SignIn/fakes/oauth'));
jest.mock('#/Platform/SignIn/signIn', () => jest.requireActual('#/Platform/SignIn/fakes/signIn'));

const onSubmit = jest.fn<void, [SocialCredentials]>();
const onError = jest.fn<void, [Error]>();

const provider = (type: string, data?: SocialProvider['data'], name = '') => ({ id: 7, type, name, data });

const settle = () => act(() => jest.advanceTimersByTimeAsync(500));

const Form = () => {
  const [email, setEmail] = useState('');
  return <TextInput aria-label="Address" value={email} onChangeText={setEmail} />;
};

async function open(socialProviders: object[], props: object = {}) {
  viewData.socialProviders = socialProviders as SocialProvider[];
  const draw = (more: object = {}) => (
    <SocialProvidersComponent
      context="sign_in"
      emailForm={<Form />}
      onSubmit={onSubmit}
      onError={onError}
      {...props}
      {...more}
    />
  );
  const { rerender } = render(draw());
  await settle();
  return (more: object) => rerender(draw(more));
}

const viewData: SocialProvidersViewData = { socialProviders: [] };

beforeAll(() => {
  AuthModuleComponentFactory.create();
  const provider = Application.providers.loadProvider(AuthConfig.provider)!;
  provider.bind(ISocialProvidersComponentViewModelType).with(
    () =>
      class {
        viewData = viewData;
      },
  );
});

beforeEach(() => {
  signIn.reset();
  oauth.reset();
  onSubmit.mockClear();
  onError.mockClear();
});

const full: SignInAnswer = { idToken: 'id', accessToken: 'access', code: 'code', firstName: 'Ada', lastName: 'Moss' };

test.each<[type: 'Google' | 'Apple' | 'Facebook', asked: object, credentials: Partial<SocialCredentials>]>([
  ['Google', { scopes: ['email'], webClientId: 'studio' }, { id_token: 'id', oauth_id: 'access' }],
  [
    'Apple',
    { clientId: 'studio', redirectUri: 'https://lumet.test/apple-login' },
    { id_token: 'id', oauth_id: 'code', first_name: 'Ada', last_name: 'Moss' },
  ],
  ['Facebook', { appId: '5' }, { id_token: 'id', oauth_id: 'access' }],
])('the customer signs in with %s, or changes their mind', async (type, asked, credentials) => {
  const redirect_uri = 'https://lumet.test/apple-login';
  await open([provider(type, { scopes: ['email'], client_id: 'studio', app_id: 5, redirect_uri })]);
  const button = screen.getByRole('button', { name: `Sign in with ${type}` });

  fireEvent.press(button);
  await settle();
  expect(onSubmit).not.toHaveBeenCalled();
  expect(onError).toHaveBeenCalledTimes(type === 'Facebook' ? 0 : 1);

  signIn.answers[type.toLowerCase() as 'google'] = full;
  fireEvent.press(button);
  await settle();
  expect(signIn.calls.at(-1)).toMatchObject([type.toLowerCase(), asked]);
  expect(onSubmit.mock.calls).toEqual([[{ ...credentials, social_provider_id: 7 }]]);
});

test('a sign-in page hands on its code, and with it what proves who asked for it', async () => {
  const data = { client_id: 'lumet', authorization_url: 'https://id.test', redirect_uri: 'lumet://oauthredirect' };
  await open([provider('OAuth2', data, 'Lumet ID')], { context: 'other' });
  const button = screen.getByRole('button', { name: 'Sign up with Lumet ID' });
  fireEvent.press(button);
  await settle();
  expect(oauth.provider.prepared).toEqual([
    { clientId: 'lumet', authorizationUrl: 'https://id.test', redirectUri: 'lumet://oauthredirect' },
  ]);
  expect(onSubmit.mock.calls).toEqual([
    [
      {
        social_provider_id: 7,
        oauth_id: 'test-code',
        redirect_uri: 'lumet://oauthredirect',
        code_verifier: 'test-verifier',
      },
    ],
  ]);

  oauth.provider.answer = { type: 'other' };
  fireEvent.press(button);
  await settle();
  expect(onSubmit).toHaveBeenCalledTimes(1);
  expect(onError).not.toHaveBeenCalled();
});

const google = { ...provider('Google'), id: 1 };
const email = provider('Email', { expanded: true });
const oauth2 = { ...provider('OAuth2'), id: 2 };

test.each([
  ['alone', [email], 0],
  ['first', [email, google], 1],
  ['last', [google, email], 1],
  ['between others', [google, email, oauth2], 2],
])('the form %s is set apart from what is beside it', async (_where, providers, separators) => {
  await open(providers);
  expect(screen.queryAllByText('or')).toHaveLength(separators);
});

test('the form opens in place, by a press or for a customer who was invited, and keeps what is typed', async () => {
  const isClosed = () => screen.queryByLabelText('Address', { includeHiddenElements: false }) === null;
  const closed = provider('Email', { expanded: false });
  await open([google, closed]);
  expect(isClosed()).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Sign in with E-mail' }));
  expect(isClosed()).toBe(false);
  expect(onSubmit).not.toHaveBeenCalled();

  screen.unmount();
  const update = await open([google, closed]);
  update({ forceExpandEmail: true });
  expect(isClosed()).toBe(false);
  fireEvent.changeText(screen.getByLabelText('Address'), 'ada@lumet.test');
  update({ forceExpandEmail: false });
  expect(isClosed()).toBe(false);
  expect(screen.getByLabelText('Address')).toHaveProp('value', 'ada@lumet.test');

  screen.unmount();
  const receive = await open([email]);
  fireEvent.changeText(screen.getByLabelText('Address'), 'ada@lumet.test');
  viewData.socialProviders = [google, { ...closed, id: 8 }] as SocialProvider[];
  receive({});
  expect(isClosed()).toBe(false);
  expect(screen.getByLabelText('Address')).toHaveProp('value', 'ada@lumet.test');
});
