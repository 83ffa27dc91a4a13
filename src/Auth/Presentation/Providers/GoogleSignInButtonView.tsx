/*
 * Runs a sign-in with Google from a button drawn by SocialButtonView. A press passes start to
 * signInWith, which sends both tokens with the provider's id to onSubmit, or a thrown error to
 * onError. The provider's data sets the scopes and the client id, and light switches the ground
 * and the letters.
 */
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { CLEAR, fill } from '#/Core/Presentation/Components/Buttons/Base/shades';
import { signIn } from '#/Platform/SignIn/signIn';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { signInWith } from './signInWith';
import { SocialButtonView } from './SocialButtonView';
import type { ProviderButtonProps } from './types';

const GoogleSignInButtonStyle = (
  _theme: StyleTheme,
  _media: MediaQuery,
  _window: Size,
  { light }: ProviderButtonProps,
) => {
  const color = { color: light ? '#000' : '#8a9bab' };
  // Elevation casts a shadow on Android alone; the hover and press fills carry none of their own.
  return {
    container: { ...fill(light ? '#fff' : CLEAR), elevation: 4 },
    hover: fill(light ? 'rgba(255, 255, 255, 0.8)' : 'rgba(0, 0, 0, 0.2)'),
    pressed: fill(light ? 'rgba(255, 255, 255, 0.7)' : 'rgba(0, 0, 0, 0.7)'),
    text: color,
    provider: color,
  };
};

export const GoogleSignInButtonView = authView(
  AuthConfiguration.ComponentNames.googleSignIn,
  GoogleSignInButtonStyle,
)((props: ProviderButtonProps & BoundProps<typeof GoogleSignInButtonStyle>) => {
  const { provider, text, style, assets } = props;
  const start = async () => {
    const { scopes = [], client_id } = provider.data ?? {};
    // The || also turns an empty client id into undefined, which a default in the destructuring
    // above would not. The result is taken apart at once, so a sign-in without an answer has to
    // reject, and then ends in onError.
    const { idToken, accessToken } = await signIn.google({ scopes, webClientId: client_id || undefined });
    return { id_token: idToken, oauth_id: accessToken };
  };
  // No iconColor is passed, unlike in the other providers' buttons, so the logo keeps its own
  // colours.
  return (
    <SocialButtonView
      text={text}
      name={provider.name || 'Google'}
      image={assets.images?.google_url}
      fallbackImage={require('./logos/google.png')}
      externalStyle={style}
      onPress={() => signInWith(props, start)}
    />
  );
});
