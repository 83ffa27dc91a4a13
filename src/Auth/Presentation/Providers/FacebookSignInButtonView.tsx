/*
 * Runs a sign-in with Facebook from a button drawn by SocialButtonView. A press passes start to
 * signInWith, which reports a token pair through onSubmit and a thrown error through onError. An
 * empty answer calls neither, so a customer who gives up sees no error.
 */
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { fill } from '#/Core/Presentation/Components/Buttons/Base/shades';
import { device } from '#/Platform/Device/device';
import { signIn } from '#/Platform/SignIn/signIn';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { signInWith } from './signInWith';
import { SocialButtonView } from './SocialButtonView';
import type { ProviderButtonProps } from './types';

/**
 * Without light the hover and press shades are the ground itself made thinner: #1E78F1 is 30, 120,
 * 241, at 0.8 and then 0.7. With light, white is thinned in the same steps.
 */
const FacebookSignInButtonStyle = (
  _theme: StyleTheme,
  _media: MediaQuery,
  _window: Size,
  { light }: ProviderButtonProps,
) => {
  const color = { color: light ? '#000' : '#fff' };
  return {
    container: fill(light ? '#fff' : '#1E78F1'),
    hover: fill(light ? 'rgba(255, 255, 255, 0.8)' : 'rgba(30, 120, 241, 0.8)'),
    pressed: fill(light ? 'rgba(255, 255, 255, 0.7)' : 'rgba(30, 120, 241, 0.7)'),
    text: color,
    provider: color,
  };
};

export const FacebookSignInButtonView = authView(
  AuthConfiguration.ComponentNames.facebookSignIn,
  FacebookSignInButtonStyle,
)((props: ProviderButtonProps & BoundProps<typeof FacebookSignInButtonStyle>) => {
  const { provider, text, style, assets } = props;
  const start = async () => {
    // The id may come as a number, and the sign-in is given text: 5 becomes '5', and an absent id
    // an empty string.
    const appId = String(provider.data?.app_id ?? '');
    const answer = await signIn.facebook({ appId, appName: device.applicationName });
    // An empty answer is passed through as it is, since reading idToken from it would throw and
    // turn a change of mind into an error.
    return answer && { id_token: answer.idToken, oauth_id: answer.accessToken };
  };
  return (
    <SocialButtonView
      text={text}
      name={provider.name || 'Facebook'}
      image={assets.images?.facebook_url}
      fallbackImage={require('./logos/facebook.png')}
      iconColor={style.text.color ?? '#000'}
      externalStyle={style}
      onPress={() => signInWith(props, start)}
    />
  );
});
