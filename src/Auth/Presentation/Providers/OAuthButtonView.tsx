import { useEffect, useState } from 'react';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { prepareOAuth } from '#/Platform/SignIn/oauth';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { signInWith } from './signInWith';
import { SocialButtonView, type SocialButtonStyle } from './SocialButtonView';
import type { ProviderButtonProps } from './types';

type Open = Awaited<ReturnType<typeof prepareOAuth>>;

/** A sign-in page of the business, or of another company that keeps its customers' accounts. */
export const OAuthButtonView = authView(AuthConfiguration.ComponentNames.oauthButton)((
  props: ProviderButtonProps & BoundProps<Partial<SocialButtonStyle>>,
) => {
  const { provider, text, style, assets } = props;
  const { client_id: clientId = '', authorization_url: authorizationUrl = '', redirect_uri = '' } = provider.data ?? {};
  /** The sign-in is made ready before the press: browsers refuse a window that opens later. */
  const [open, setOpen] = useState<Open>();
  useEffect(() => {
    let isCurrent = true;
    const keep = (prepared: Open) => isCurrent && setOpen(() => prepared);
    prepareOAuth({ clientId, authorizationUrl, redirectUri: redirect_uri }).then(keep, (error: Error) =>
      // The customer learns of a failure when they want to sign in.
      keep(() => Promise.reject(error)),
    );
    return () => {
      isCurrent = false;
    };
  }, [clientId, authorizationUrl, redirect_uri]);

  const start = async () => {
    const answer = await open?.();
    if (answer?.type !== 'success') return null;
    return { oauth_id: answer.code, redirect_uri, code_verifier: answer.codeVerifier };
  };
  return (
    <SocialButtonView
      text={text}
      name={provider.name || 'OAuth'}
      image={assets.images?.oauth_url}
      fallbackImage={require('./logos/oauth.png')}
      iconColor={style.text?.color ?? '#000'}
      externalStyle={style}
      onPress={() => signInWith(props, start)}
    />
  );
});
