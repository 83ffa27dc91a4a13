import { type ComponentType, createElement, type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SocialProviderType } from '#/Auth/Data/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { DARK_LINE } from '#/Core/Frame/Theme/shapes';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { PanelView } from '../Kit/PanelView';
import { EmailButtonView } from './EmailButtonView';
import {
  ISocialProvidersComponentViewModelType,
  type ISocialProvidersComponentViewModel,
  type ProviderButtonProps,
  type ProviderHandlers,
} from './types';

/** Each kind of button is loaded when the first one is drawn, and brings the provider's library. */
const buttons: Record<string, () => ComponentType<ProviderButtonProps>> = {
  [SocialProviderType.Google]: () => require('./GoogleSignInButtonView').GoogleSignInButtonView,
  [SocialProviderType.Apple]: () => require('./AppleSignInButtonView').AppleSignInButtonView,
  [SocialProviderType.Facebook]: () => require('./FacebookSignInButtonView').FacebookSignInButtonView,
  [SocialProviderType.OAuth2]: () => require('./OAuthButtonView').OAuthButtonView,
};

const style = {
  container: { gap: 10 } as ViewStyle,
  form: { gap: 10 } as ViewStyle,
  separator: { flexDirection: 'row', alignItems: 'center', gap: 10, marginVertical: 10 } as ViewStyle,
  line: { flex: 1, height: 1, backgroundColor: DARK_LINE } as ViewStyle,
};

interface Props extends ProviderHandlers, BoundProps<typeof style> {
  viewModel: ISocialProvidersComponentViewModel;
  /** "sign_in", or else the customer signs up. */
  context?: string;
  /** The fields for an e-mail address and all that belongs to it. */
  emailForm?: ReactNode;
  /** Opens the form for the customer, who was sent here to fill it in. */
  forceExpandEmail?: boolean;
  /** On dark ground. */
  light?: boolean;
  noOptionsStyle?: StyleProp<ViewStyle>;
}

/** The ways to sign in: a button for each provider, and among them the form for an e-mail address, which opens in place. */
export const SocialProvidersComponent = authView(AuthConfiguration.ComponentNames.socialProviders, style, {
  viewModel: ISocialProvidersComponentViewModelType,
})((props: Props) => {
  const { viewModel, context, emailForm, forceExpandEmail, light, onSubmit, onError, style, localization } = props;
  const { socialProviders } = viewModel.viewData;
  /** For good: nothing closes the form again. */
  const [wasOpened, setWasOpened] = useState(false);
  const isOpen =
    forceExpandEmail || socialProviders.some(({ type, data }) => type === SocialProviderType.Email && data?.expanded);
  if (isOpen && !wasOpened) setWasOpened(true);

  const text =
    context === 'sign_in' ? localization.sign_in_with || 'Sign in with' : localization.sign_up_with || 'Sign up with';
  const separator = (
    <View style={style.separator}>
      <View style={style.line} />
      <SmallView light={light}>{localization.or || 'or'}</SmallView>
      <View style={style.line} />
    </View>
  );
  return (
    <View style={[style.container, !socialProviders.length && props.noOptionsStyle]}>
      {socialProviders.map((provider, index) => {
        const button = { provider, text, light };
        if (provider.type !== SocialProviderType.Email)
          return createElement(buttons[provider.type]!(), { key: provider.id, ...button, onSubmit, onError });
        return (
          <PanelView
            // The customer may be typing when the server's list comes, with another id for it.
            key={provider.type}
            minHeight={50}
            expanded={wasOpened}
            CollapseComponent={<EmailButtonView {...button} onSubmit={() => setWasOpened(true)} />}
            ExpandComponent={
              <View style={style.form}>
                {index > 0 && separator}
                <View>{emailForm}</View>
                {index < socialProviders.length - 1 && separator}
              </View>
            }
          />
        );
      })}
    </View>
  );
});
