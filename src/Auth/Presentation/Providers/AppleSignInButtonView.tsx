/*
 * Runs a sign-in with Apple from a button drawn by SocialButtonView. A press hands start to
 * signInWith, which awaits it, adds the provider's id to the answer and calls onSubmit, or calls
 * onError if start throws. The looks depend on the light prop, which getStyle reads from the
 * button's own props.
 */
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { CLEAR, fill } from '#/Core/Presentation/Components/Buttons/Base/shades';
import { randomUUID } from '#/Platform/Device/uuid';
import { signIn } from '#/Platform/SignIn/signIn';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { signInWith } from './signInWith';
import { SocialButtonView } from './SocialButtonView';
import type { ProviderButtonProps } from './types';

/**
 * The text is black in both cases, because light turns the ground white instead of changing the
 * letters.
 */
const getStyle = (_theme: StyleTheme, _media: MediaQuery, _window: Size, { light }: ProviderButtonProps) => {
  const color = { color: '#000' };
  return {
    container: { ...fill(light ? '#fff' : CLEAR), borderWidth: 1, borderColor: light ? undefined : '#000' },
    hover: fill(light ? 'rgba(255, 255, 255, 0.8)' : 'rgba(0, 0, 0, 0.2)'),
    pressed: fill(light ? 'rgba(255, 255, 255, 0.7)' : 'rgba(0, 0, 0, 0.7)'),
    text: color,
    provider: color,
  };
};

export const AppleSignInButtonView = authView(
  AuthConfiguration.ComponentNames.appleSignIn,
  getStyle,
)((props: ProviderButtonProps & BoundProps<typeof getStyle>) => {
  const { provider, text, style, assets } = props;
  // The data may be absent altogether, and a field that is undefined becomes an empty string, so
  // both values are strings below.
  const { client_id: clientId = '', redirect_uri: redirectUri = '' } = provider.data ?? {};
  const start = async () => {
    const answer = await signIn.apple({ clientId, redirectUri, nonce: randomUUID(), state: randomUUID() });
    // oauth_id carries the authorization code here, where the Google and Facebook buttons put an
    // access token. The answer is read without a null check, so a sign-in that yields none has to
    // end as a rejection, which reaches onError.
    return {
      id_token: answer.idToken,
      oauth_id: answer.code,
      first_name: answer.firstName,
      last_name: answer.lastName,
    };
  };
  return (
    <SocialButtonView
      text={text}
      name={provider.name || 'Apple'}
      image={assets.images?.apple_url}
      fallbackImage={require('./logos/apple.png')}
      iconColor={style.text.color ?? '#000'}
      externalStyle={style}
      onPress={() => signInWith(props, start)}
    />
  );
});
