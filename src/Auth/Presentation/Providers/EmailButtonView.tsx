/*
 * Draws the e-mail entry in the same form as the providers' buttons, but its press starts no
 * sign-in: onSubmit gets nothing but the provider's id. SocialProvidersComponent passes a handler
 * that ignores even this and expands the form.
 */
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { SocialButtonView, type SocialButtonStyle } from './SocialButtonView';
import type { ProviderButtonProps } from './types';

/** Stands among the providers, and opens the form for an e-mail address and a password. */
export const EmailButtonView = authView(AuthConfiguration.ComponentNames.emailButton)((
  props: ProviderButtonProps & BoundProps<Partial<SocialButtonStyle>>,
) => {
  // No default style is given to authView above, so style.text may be missing and the icon then
  // turns black.
  const { provider, text, onSubmit, style, assets } = props;
  return (
    <SocialButtonView
      text={text}
      name={provider.name || 'E-mail'}
      image={assets.images?.email_url}
      icon="kq-mail"
      iconColor={style.text?.color ?? '#000'}
      externalStyle={style}
      onPress={() => onSubmit?.({ social_provider_id: provider.id })}
    />
  );
});
